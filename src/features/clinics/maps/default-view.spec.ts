/*
 * Passes clinics and an optional member position through `getDefaultBounds`, and the resulting
 * bounds through `getBoundsZoomLevel`, so each row checks both steps together.
 */
import { getBoundsZoomLevel, getDefaultBounds } from './default-view';

const at = (lat: number, lng: number) => ({ geolocation: { lat, lng } });
const london = { lat: 51.5, lng: -0.12 };

// With a member, the farthest clinic sets the reach on both sides: 51.6 is 0.1 north of 51.5, so
// the south becomes 51.4. A single clinic gives bounds without extent, whose endless zoom is
// capped at 21. For the other side of the world the level comes out as 0, which is raised to 1.
it.each([
  ['nobody and nothing', [], undefined, { north: 51.517854, south: 51.497854, east: 0.087864, west: -0.087864 }, 11],
  ['a member without clinics', [], london, { north: 52.5, south: 50.5, east: 0.88, west: -1.12 }, 7],
  ['one clinic', [at(51, 1)], undefined, { north: 51, south: 51, east: 1, west: 1 }, 21],
  [
    'clinics to the north-east',
    [at(51.52, -0.1), at(51.6, -0.05)],
    london,
    { north: 51.6, south: 51.4, east: -0.05, west: -0.19 },
    10,
  ],
  ['clinics to the south-west', [at(51.4, -0.2)], london, { north: 51.6, south: 51.4, east: -0.04, west: -0.2 }, 10],
  ['a clinic near the pole', [at(89, 0), at(80, 10)], undefined, { north: 86, south: 80, east: 10, west: 0 }, 3],
  ['the other side of the world', [at(-34, 151)], london, { north: 86, south: -34, east: 151, west: -151.24 }, 1],
])('shows %s', (_, clinics, member, bounds, zoom) => {
  const shown = getDefaultBounds(clinics, member);
  for (const [side, degrees] of Object.entries(bounds)) {
    // Sums such as 51.5 + 0.1 aren't exact in floating point. A soft failure lets the other sides
    // be checked as well.
    expect.soft(shown[side as keyof typeof shown], side).toBeCloseTo(degrees, 9);
  }
  expect(getBoundsZoomLevel(shown, 400, 300)).toBe(zoom);
});

it('leaves out all but the five that are nearest to the member, or to the middle of all', () => {
  const clinics = [0, 1, 2, 3, 4, 5, 10].map(lng => at(0, lng));
  // The nearest five are 10, 5, 4, 3 and 2. The last is 8 degrees away, hence 10 ± 8.
  expect(getDefaultBounds(clinics, { lat: 0, lng: 10 })).toMatchObject({ east: 18, west: 2 });
  // The middle of 0 and 10 is 5, from which 5, 4, 3, 2 and 1 are nearest.
  expect(getDefaultBounds(clinics)).toMatchObject({ east: 5, west: 1 });
});
