type Side = 'left' | 'right' | 'above' | 'below';
type Edges = Pick<DOMRect, 'left' | 'right' | 'top' | 'bottom'>;

/** How the owner of a datepicker wants its calendar to stand. */
export interface CalendarPlacement {
  autoWidth: boolean;
  leftCalendarIcon: boolean;
  openLeft: boolean;
  openRight: boolean;
  reverseDirection: boolean;
  openBottom: boolean;
  /** Bars at the window's top and bottom, in px. */
  headerOffset: number;
  footerOffset: number;
  autoScrollPosition: boolean;
  calendarIconMarginLeft: number;
  calendarIconMarginRight: number;
}

/** A side of the field, and the distances from the field's edges in px. */
export interface CalendarPlace extends Partial<Edges> {
  side: Side;
}

/** Room for a whole calendar above or below. */
const calendarHeight = 450;
/** Room for half a calendar, which is as far as one beside the field reaches. */
const halfHeight = 200;

function wantedSide(picker: CalendarPlacement): Side | undefined {
  if (picker.autoWidth && !picker.openBottom) return picker.leftCalendarIcon ? 'right' : 'left';
  if (picker.openLeft) return 'left';
  if (picker.openRight) return 'right';
  if (picker.reverseDirection) return 'above';
  return picker.openBottom ? 'below' : undefined;
}

function roomiestSide(
  field: Edges,
  window: { width: number; height: number },
  { headerOffset, footerOffset }: CalendarPlacement,
): Side {
  const [above, below] = [field.top - headerOffset, window.height - field.bottom - footerOffset];
  const vertical =
    above > below
      ? ({ side: 'above', room: above, bar: headerOffset } as const)
      : ({ side: 'below', room: below, bar: footerOffset } as const);
  // Without a bar the page can be scrolled to show the rest of the calendar.
  const room = vertical.room >= calendarHeight || !vertical.bar ? vertical.room : 0;

  const [left, right] = [field.left, window.width - field.right];
  const isBetweenBars = (headerOffset !== 0 || footerOffset !== 0) && room < calendarHeight;
  const isAmidWindow = field.top > halfHeight && window.height - field.bottom > halfHeight;
  if (!(isBetweenBars || isAmidWindow) || room >= Math.max(left, right)) return vertical.side;
  return left > right ? 'left' : 'right';
}

/** Where a datepicker's calendar opens: at the side that its owner wants, or else where there is most room. */
export function placeCalendar(
  field: Edges & Pick<DOMRect, 'width' | 'height'>,
  window: { width: number; height: number },
  picker: CalendarPlacement,
): CalendarPlace {
  const wanted = wantedSide(picker);
  const side = wanted ?? roomiestSide(field, window, picker);
  const beside = picker.autoWidth ? 45 : field.width;
  const gap = picker.autoWidth ? 0 : 5;
  // A field with an error message is taller, and the calendar must not cover the message.
  const beyond = Math.max(field.height / 2 + 24, field.height);
  switch (side) {
    case 'left':
      return { side, right: beside + gap + picker.calendarIconMarginRight };
    case 'right':
      return { side, left: beside - gap + picker.calendarIconMarginLeft };
    case 'above':
      return {
        side,
        bottom: beyond,
        top: picker.autoScrollPosition ? -calendarHeight : undefined,
        right: wanted ? undefined : 0,
      };
    case 'below':
      return { side, top: beyond, right: wanted ? undefined : 0 };
  }
}
