/*
 * Renders a card that holds all four parts and a stray word, then checks its text, border, corners
 * and picture. Each part contains its own name, so the card's text tells which parts are shown and
 * in what order.
 */
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';

/**
 * The space after each name keeps the words apart in the card's text.
 */
const parts = ['alert-content', 'header', 'content', 'footer'].map(part => `<ostrel-card-${part}>${part} </ostrel-card-${part}>`);

function draw<S extends object>(attributes: string, scope = {} as S) {
  const drawn = render(`<ostrel-card ${attributes}>${parts.join('')}lost</ostrel-card>`, scope, {
    imports: [OstrelOSModule.forRoot()],
  });
  const card = drawn.host.querySelector<HTMLElement>('.kvr-c-card')!;
  const text = () => card.textContent!.replace(/\s+/g, ' ').trim();
  return { ...drawn, card, text, alert: () => card.querySelector<HTMLElement>('.kvr-c-card__alert') };
}

// `customAlertContent` has no effect without `cardAlert`, and a card with an alert has no top
// border. The stray word appears in none of the cases.
it.each([
  ['', 'header content footer', '2px'],
  ['theme="alert" [hideBorder]="true"', 'header content footer', '0px'],
  ['[customAlertContent]="true"', 'header content footer', '2px'],
  ['[cardAlert]="true" cardAlertTitle="Mind" cardAlertMessage="it "', 'Mindit header content footer', '0px'],
  ['[cardAlert]="true" [customAlertContent]="true"', 'alert-content header content footer', '0px'],
])('with %s shows %s', (attributes, expected, border) => {
  const { card, text } = draw(attributes);
  expect(text()).toBe(expected);
  expect(getComputedStyle(card).borderTopWidth).toBe(border);
  // The element for the equalizer exists even without an alert.
  expect(card.querySelector('[ostrel-equalizer-child="cardAlertEqualizer"]')).not.toBeNull();
});

// 'abc' becomes NaN, which the input's transform turns into 0.
it.each([
  ['8', '8px'],
  ['abc', '0px'],
])('rounds card and alert alike by %s', (radius, expected) => {
  const { card, alert } = draw(`[cardAlert]="true" cardBorderRadius="${radius}"`);
  expect([card.style.borderRadius, alert()!.style.borderTopLeftRadius]).toEqual([expected, expected]);
});

// The address is quoted by `JSON.stringify`, so spaces and brackets do no harm and a quotation
// mark gets a backslash.
it('shows a picture whatever its address holds', () => {
  const { card } = draw('[topperImageUrl]="url"', { url: '/a (1)".png' });
  expect(card.querySelector<HTMLElement>('.kvr-c-card__topper')!.style.backgroundImage).toContain('/a (1)\\".png');
});
