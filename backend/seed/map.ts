import { createRequire } from 'node:module';
import GeoJSONVT from 'geojson-vt';
import { feature } from 'topojson-client';
import type { GeometryCollection, Topology } from 'topojson-specification';
import type { Image } from '../state/records';

/** Pixels along each side of a tile. */
const size = 256;

type Ring = number[][];

/**
 * The atlas is made for a globe: a coast that crosses the date line jumps from one edge of the map to the other. Unrolled, it
 * goes on beyond the edge, and a coast all round the pole is closed there.
 */
function unroll(ring: Ring): Ring {
  let turns = 0;
  const flat: Ring = ring.map(([longitude, latitude], index) => {
    const step = longitude - (ring[index - 1] ?? ring[0])[0];
    if (Math.abs(step) > 180) turns -= Math.sign(step);
    return [longitude + 360 * turns, latitude];
  });
  return turns ? [...flat, [flat[flat.length - 1][0], -90], [flat[0][0], -90], flat[0]] : flat;
}

function readCountries(): GeoJSONVT {
  const atlas: Topology<{ countries: GeometryCollection }> = createRequire(import.meta.url)('world-atlas/countries-10m.json');
  const { features } = feature(atlas, atlas.objects.countries);
  for (const { geometry } of features) {
    if (geometry.type === 'Polygon') geometry.coordinates = geometry.coordinates.map(unroll);
    if (geometry.type === 'MultiPolygon') geometry.coordinates = geometry.coordinates.map(rings => rings.map(unroll));
  }
  return new GeoJSONVT({ type: 'FeatureCollection', features }, { extent: size, buffer: 4, tolerance: 1, maxZoom: 21 });
}

let countries: GeoJSONVT | undefined;

/** One tile of a plain map of the world: sea, land and its borders. */
export function drawTile(zoom: number, x: number, y: number): Image {
  // The countries are read with the first tile, since that takes a moment.
  countries ??= readCountries();
  const land = countries
    .getTile(zoom, x, y)
    ?.features.flatMap(({ geometry }) => geometry as Ring[])
    .map(ring => `M${ring.map(point => point.join(' ')).join('L')}Z`)
    .join('');
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}">
<rect width="100%" height="100%" fill="#b5d9e8"/>
<path fill="#f4f1ea" stroke="#c3b9cc" fill-rule="evenodd" d="${land ?? ''}"/>
</svg>`;
  return { type: 'image/svg+xml', bytes: Buffer.from(svg) };
}
