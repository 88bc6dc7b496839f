/*
 * Checks where the calendar opens, as plain arithmetic on rectangles with no picker rendered. Each
 * row overrides a few settings of `plain`, which wishes for no side, so a row without a wish tests
 * the choice by room and the others test the wishes.
 */
import { type CalendarPlacement, placeCalendar } from './place-calendar';

/**
 * The two icon margins differ so that a mix-up would show. To the left the distance is 300 + 5 + 4
 * = 309, to the right 300 - 5 + 3 = 298. A fluid field counts as 45 px without the gap, which
 * gives 49 and 48.
 */
const plain: CalendarPlacement = {
  autoWidth: false,
  leftCalendarIcon: false,
  openLeft: false,
  openRight: false,
  reverseDirection: false,
  openBottom: false,
  headerOffset: 0,
  footerOffset: 0,
  autoScrollPosition: false,
  calendarIconMarginLeft: 3,
  calendarIconMarginRight: 4,
};

// Each row: the wanted result, the left top corner of a field of 300 by 52 px, the window's size, the settings and the place.
it.each<[string, [number, number], [number, number], Partial<CalendarPlacement>, object]>([
  ['below', [20, 100], [1100, 800], {}, { side: 'below', top: 52, right: 0 }],
  ['above, near the lower edge', [20, 650], [1100, 800], {}, { side: 'above', bottom: 52, right: 0 }],
  ['to the roomier side, amid the window', [20, 300], [1100, 700], {}, { side: 'right', left: 298 }],
  ['to the other side', [700, 300], [1100, 700], {}, { side: 'left', right: 309 }],
  ['not to a side that has less room', [24, 300], [375, 700], {}, { side: 'below', top: 52, right: 0 }],
  ['not to a side within 200 px of an edge', [20, 200], [1100, 500], {}, { side: 'below', top: 52, right: 0 }],
  ['below, where 450 px are left above a bar', [20, 98], [1100, 660], { footerOffset: 60 }, { side: 'below', top: 52, right: 0 }],
  ['to a side, where fewer are', [20, 99], [1100, 660], { footerOffset: 60 }, { side: 'right', left: 298 }],
  ['to the left by wish', [20, 100], [1100, 800], { openLeft: true }, { side: 'left', right: 309 }],
  ['to the right by wish', [20, 100], [1100, 800], { openRight: true }, { side: 'right', left: 298 }],
  ['above by wish', [20, 100], [1100, 800], { reverseDirection: true }, { side: 'above', bottom: 52 }],
  ['below by wish', [20, 650], [1100, 800], { openBottom: true }, { side: 'below', top: 52 }],
  ['beside a fluid field’s icon', [20, 100], [1100, 800], { autoWidth: true }, { side: 'left', right: 49 }],
  ['beside one at its start', [20, 100], [1100, 800], { autoWidth: true, leftCalendarIcon: true }, { side: 'right', left: 48 }],
  ['below a fluid field', [20, 100], [1100, 800], { autoWidth: true, openBottom: true }, { side: 'below', top: 52 }],
  [
    'above, to follow the page',
    [20, 650],
    [1100, 800],
    { autoScrollPosition: true },
    { side: 'above', bottom: 52, top: -450, right: 0 },
  ],
])('opens %s', (_, [left, top], [width, height], wishes, place) => {
  // `toEqual` treats an undefined property like an absent one, so rows with a wished side can
  // leave out `right`.
  expect(placeCalendar(new DOMRect(left, top, 300, 52), { width, height }, { ...plain, ...wishes })).toEqual(place);
});

// The distance is the larger of the height and half the height plus 24. For 40 px that is 20 + 24
// = 44; for 82 px the half gives only 65, so the height itself counts.
it.each([
  [40, 44],
  [82, 82],
])('leaves a field of %s px free', (height, top) => {
  expect(placeCalendar(new DOMRect(20, 100, 300, height), { width: 1100, height: 800 }, plain).top).toBe(top);
});
