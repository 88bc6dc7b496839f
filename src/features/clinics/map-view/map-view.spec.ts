/*
 * Runs the real map component in a page with a layout, since pin positions and gliding can't be
 * told without one. `draw` builds a map of known size, `fit` then places it, and the results are
 * read from Leaflet's own elements and from `centerChange`.
 */
import { TestBed } from '@angular/core/testing';
import { MapViewComponent, type MapPin } from './map-view.component';

const around = (lng: number) => ({ north: 1, south: -1, east: lng + 1, west: lng - 1 });

/** A map of 300 × 300 pixels. */
function draw(inputs: { pins?: MapPin[]; chosen?: string } = {}) {
  const fixture = TestBed.configureTestingModule({ declarations: [MapViewComponent] }).createComponent(MapViewComponent);
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  const host: HTMLElement = fixture.nativeElement;
  // Has to come before the first `fit`: Leaflet measures its container then and keeps the result
  // until it is told of a new size.
  host.style.cssText = 'display: block; width: 300px; height: 300px';
  fixture.detectChanges();
  return { map: fixture.componentInstance, host };
}

// At zoom 3 a degree is about 5.7 pixels. At 25° the pin stands 142 pixels from the middle, so
// half its width of 34 crosses the edge at 150; at 40° it is 228 pixels away. At 1° the pins
// separate only at zoom 5.
it.each([
  ['joined with its neighbour', 1],
  ['beyond the edge', 40],
  ['cut by the edge', 25],
])('shows a chosen pin whole that would be %s', (_, lng) => {
  const pin = (id: string, east: number) => ({ id, name: id, position: { lat: 0, lng: east } });
  const { map, host } = draw({ pins: [pin('neighbour', 0), pin('chosen', lng)], chosen: 'chosen' });
  map.fit(around(0), 3);
  const [area, seen] = [host, host.querySelector('[alt=chosen]')!].map(element => element.getBoundingClientRect());
  expect(seen.left).toBeGreaterThanOrEqual(area.left);
  expect(seen.right).toBeLessThanOrEqual(area.right);
});

it('tells moves of the member from its own, however long these take', async () => {
  const { map, host } = draw();
  const moved = vi.fn();
  map.centerChange.subscribe(moved);
  const pane = host.querySelector('.leaflet-map-pane')!;
  const isMoving = () => pane.classList.contains('leaflet-pan-anim');

  map.fit(around(0), 6);
  // The first fit sets the view at once. This one lies about 46 pixels away, near enough for
  // Leaflet to glide there.
  map.fit(around(1), 6);
  await vi.waitUntil(isMoving);
  // Fitted to another place before it has arrived.
  map.fit(around(2), 6);
  await vi.waitUntil(() => !isMoving());
  expect(moved).not.toHaveBeenCalled();

  // Leaflet heeds arrow keys only while the map has the focus. No pin is focused, so the move
  // counts as the member's.
  host.focus();
  host.dispatchEvent(new KeyboardEvent('keydown', { key: 'ArrowRight', keyCode: 39, bubbles: true }));
  await vi.waitUntil(() => moved.mock.calls.length);
});
