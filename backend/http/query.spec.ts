/*
 * Checks how a query is cut out of an address and parsed, also when it is not percent-encoded.
 */
import { parseQuery, rawQuery } from './query';

it.each([
  ['/a', null],
  ['/a?', ''],
  ['/a?b=%20?c', 'b=%20?c'],
])('cuts the query out of %s', (address, query) => expect(rawQuery(address)).toBe(query));

// "curl=" must not count as "url=", which needs the start or "&" before it.
it.each([
  ['email=a+b@c.example&x=', { email: 'a+b@c.example', x: '' }],
  ['id=50%&name=M%C3%BCller', { id: '50%', name: 'Müller' }],
  ['url=http://a.example/b?c=1&d=2', { url: 'http://a.example/b?c=1&d=2' }],
  ['a=1&url=%2Fb%3Fc&d=2', { a: '1', url: '/b?c&d=2' }],
  ['curl=1&d=2', { curl: '1', d: '2' }],
  [null, {}],
])('reads %s', (query, parameters) => expect(parseQuery(query)).toEqual(parameters));
