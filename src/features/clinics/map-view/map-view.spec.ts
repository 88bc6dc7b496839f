import { TestBed } from '@angular/core/testing';
import { MapViewComponent } from './map-view.component';

const around = (lng: number) => ({ north: 1, south: -1, east: lng + 1, west: lng - 1 });

it('tells moves of the member from its own, however long these take', async () => {
  const fixture = TestBed.configureTestingModule({ declarations: [MapViewComponent] }).createComponent(MapViewComponent);
  const { componentInstance: map, nativeElement: host } = fixture;
  host.style.cssText = 'display: block; width: 300px; height: 300px';
  fixture.detectChanges();
  const moved = vi.fn();
  map.centerChange.subscribe(moved);
  const pane = host.querySelector('.leaflet-map-pane')!;
  const isMoving = () => pane.classList.contains('leaflet-pan-anim');

  map.fit(around(0), 6);
  map.fit(around(1), 6);
  await vi.waitUntil(isMoving);
  // Fitted to another place before it has arrived.
  map.fit(around(2), 6);
  await vi.waitUntil(() => !isMoving());
  expect(moved).not.toHaveBeenCalled();

  host.focus();
  host.dispatchEvent(new KeyboardEvent('keydown', { key: 'ArrowRight', keyCode: 39, bubbles: true }));
  await vi.waitUntil(() => moved.mock.calls.length);
});
