import { backend } from '../testing';

it.each([
  ['Manhattan', '14/4825/6157', true],
  // Russia crosses the date line, and must not be drawn all round the world because of that.
  ['the Norwegian Sea', '5/15/7', false],
  ['the eastern end of Russia', '5/0/7', true],
])('draws %s', async (_, tile, isLand) => {
  const { body, headers } = await backend().ask(`GET /local/map/${tile}`);
  expect(headers['content-type']).toBe('image/svg+xml');
  expect(/ d="M/.test(body)).toBe(isLand);
});
