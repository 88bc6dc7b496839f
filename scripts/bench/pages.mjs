// How fast server-configured pages are: their first drawing, and the redraw after a typed letter.

const sizes = [10, 100, 1000];

/** The layout of a form with `size` blocks: input fields, and for each a text that follows its value and may be hidden by it. */
function layout(size) {
  return Array.from({ length: size / 2 }, (_, index) => {
    const value = `output.form.field${index}`;
    const field = { label: `Field ${index}`, bindings: { $main: { read: 'name', write: `form.field${index}` } } };
    const text = {
      hideIf: `${value} = 'hide'`,
      bindings: { $main: { read: { source: 'CombinedModel', query: `${value} & '!'` } } },
    };
    return [
      { id: `field${index}`, type: 'input', options: field, items: {} },
      { id: `text${index}`, type: 'data-type-label', options: text, items: {} },
    ];
  }).flat();
}

/** Draws a page and types into it, in the browser; gives both times in milliseconds. */
async function measure(size) {
  // Pages that the member has left stay in the document.
  const find = selector => [...document.querySelectorAll('mp-content-page')].at(-1).querySelectorAll(selector);
  const drawn = () => find('.solvance-input, [component-id^="data-type-label:"] span').length;
  const nextTurn = () => new Promise(resolve => setTimeout(resolve));
  const answers = () => performance.getEntriesByType('resource').filter(({ name }) => name.endsWith(`/bench-${size}/quarl`));
  while (!answers().length || drawn() < size) await nextTurn();
  void document.body.offsetHeight;
  const first = performance.now() - answers()[0].responseEnd;

  const field = find('.solvance-input')[2];
  const text = find('[component-id^="data-type-label:"]')[2];
  const letters = [];
  for (let index = 0; index < 30; index++) {
    const start = performance.now();
    field.value += 'x';
    field.dispatchEvent(new Event('input', { bubbles: true }));
    while (text.textContent !== `${field.value}!`) await nextTurn();
    void document.body.offsetHeight;
    letters.push(performance.now() - start);
    await new Promise(resolve => setTimeout(resolve, 30));
  }
  return { first, letter: letters.sort((one, other) => one - other)[Math.floor(letters.length / 2)] };
}

/** `page` shows the app with a signed-in member; `origin` is the address of its local back end. */
export async function benchPages(page, origin) {
  const answer = (path, config) =>
    fetch(`${origin}/local/answers`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ path, times: 0, body: { config } }),
    });
  const results = [];
  for (const size of sizes) {
    const feature = `bench-${size}`;
    await answer(`/configurations/my/${feature}/page`, { featureId: feature, data: { type: 'params', urlQuery: '$' } });
    await answer(`/configurations/my/${feature}/quarl`, layout(size));
    // Navigates within the running app, as the router's links do: the time to load the app itself is not measured here.
    await page.evaluate(path => {
      history.pushState(null, '', path);
      dispatchEvent(new PopStateEvent('popstate'));
    }, `/page/${feature}?name=Ann`);
    results.push({ size, ...(await page.evaluate(measure, size)) });
  }
  return results;
}
