import { isEqual } from 'es-toolkit';
import { DataSource } from './bindings';
import { DataManagerService } from './data-manager.service';
import { compileExpression } from './expression';

it.each([
  ["'tasks/list'", []],
  ['email', ['email']],
  ["greeting & (me.firstName ? ', ' & me.firstName : '')", ['greeting', 'me.firstName']],
  ["$not(input.status = 'TAKEN')", ['input.status']],
  ['items[price > limit].name', ['items', 'items.price', 'items.limit']],
  ['items^(>price)[0].name', ['items', 'items.price']],
  ['items^(price * $$.rate)', ['items', 'items.price', 'rate']],
  ['$map(items, function($item) { $item.price * rate })', ['items', 'rate']],
  ['($item := order.items; $sum($item.price))', ['order.items']],
  ["order.name.$contains('x')", ['order.name']],
  ['order.(name; items.price)', ['order', 'order.name', 'order.items.price']],
  ['$substring(name, 0, 1)', ['name']],
  ['$substring(0, 1)', ['']],
  ['orders@$order.items', ['', 'orders']],
  ['order{name: $sum(price)}', ['order', 'order.name', 'order.price']],
  ['items[$$.chosen = id]', ['items', 'chosen', 'items.id']],
  ['$keys()', ['']],
  ['$now()', ['']],
  ['items.%.name', ['items', '']],
  ['**.name', ['']],
])('%s looks at %j', (text, reads) => {
  expect(compileExpression(text).reads.map(path => path.join('.'))).toEqual(expect.arrayContaining(reads));
  expect(compileExpression(text).reads).toHaveLength(reads.length);
});

it.each([
  'items{kind: $count($)}',
  'rows.{"n": 1}',
  'deep.items{kind: $count($)}',
  '{"all": deep.items.{"n": 1}}',
  '$map(rows, function($row) { $row{kind: $count($)} })',
  '$$.items{kind: $count($)}',
  '$eval("items{kind: 1}")',
])('%s leaves what it reads as it is', text => {
  const refused = Object.assign(new Error('no'), { retry: () => {} });
  const data = { items: [], rows: [[], []], deep: { items: [], refused }, refused };
  compileExpression(text).evaluate(data);
  expect(data).toEqual({ items: [], rows: [[], []], deep: { items: [], refused }, refused });
});

it('is not given up when others have filled the stack', () => {
  const expression = compileExpression('a + 1');
  const evaluateDeepDown = (): unknown => {
    try {
      return evaluateDeepDown();
    } catch {
      compileExpression('a + 1');
      return expression.evaluate({ a: 1 });
    }
  };
  expect(evaluateDeepDown()).toBe(2);
});

it('never leaves an old value standing, whatever is written', () => {
  const texts = [
    'a',
    'a.b',
    'a.b.c',
    'a[0].b',
    'a[-1].b',
    'a[b = 1].c',
    'a.b[1]',
    '$count(a)',
    '$sum(a.b)',
    '$keys($)',
    'b ? a.c : c',
    "a.b & ''",
    'a^(b).c',
    '$exists(a.c)',
    'a.$string()',
    '(a.b)[0]',
    '[a, b.c]',
    '$$.b.c',
    '{"x": b}',
    'a.*',
    '$lookup("a")',
    '$filter(a, function($v) { $v.b = c })',
    '$string(a) ~> $contains("1")',
    'b.$substring(0, 1)',
    "b.$split('x', 1)",
    "c.$formatNumber('0.0')",
    "a.b.$fromMillis('[Y0001]')",
    "a.$join('-')",
    'a.($$.b)',
    'a.$$.c',
    "a@$x.b@$y[$x.b = $y.c].{'x': $x.c, 'y': $y.b}",
  ];
  const paths = ['a', 'a.b', 'a.b.c', 'a[0].b', 'a[1].b', 'a[1].c', 'a[0].b[1]', 'b', 'b.c', 'c', 'a.c'];
  const values = [0, 1, 'x', null, undefined, [], [{ b: 1, c: 2 }, { b: 2 }], { b: 1 }, { b: { c: 1 } }, [1, 2]];
  // A fixed series of pseudo-random picks, so that a failure can be repeated.
  let seed = 7;
  const pick = <T>(list: T[]): T => list[(seed = (seed * 48271) % 2147483647) % list.length];

  const data = new DataManagerService();
  const seen = new Map<string, unknown>();
  for (const text of texts) {
    const binding = { read: { source: DataSource.WriteModel, query: text }, writeValidations: {} };
    data.getBindingData$(DataSource.WriteModel, { text: binding }).subscribe(({ text: value }) => seen.set(text, value));
    seen.set(text, seen.get(text) ?? data.getData(text, DataSource.WriteModel));
  }
  for (let round = 0; round < 2000; round++) {
    const path = pick(paths);
    const value = pick(values);
    data.writeData(path, value);
    for (const text of texts) {
      const truth = data.getData(text, DataSource.WriteModel);
      if (!isEqual(seen.get(text), truth)) {
        expect.fail(`${text} shows ${JSON.stringify(seen.get(text))} after writing ${JSON.stringify(value)} at ${path}`);
      }
    }
  }
});
