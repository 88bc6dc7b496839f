import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';

const setup = { imports: [OstrelOSModule.forRoot()] };

// Without the coop links only the projected Terms item remains; without the corp section no item
// remains, and the optional chaining below yields undefined for the mark.
it.each([
  ['', 'Brenk Tobin Harrick Ostrel Orrin Vastel Terms', 'Ostrel'],
  ['[coopSectionLinks]="false"', 'Terms', undefined],
  ['[corpSection]="false"', '', undefined],
])('shows the links that are asked for: %s', (attributes, links, marked) => {
  const { host } = render(
    `<ostrel-footer ${attributes}><ostrel-footer-corp-links><li>Terms</li></ostrel-footer-corp-links></ostrel-footer>`,
    {},
    setup,
  );
  expect([...host.querySelectorAll('li')].map(item => item.textContent!.trim()).join(' ')).toBe(links);
  expect(host.querySelector('.kvr-c-footer__coop-section--links__active')?.textContent!.trim()).toBe(marked);
});

it('names the owner of the rights', () => {
  const { host } = render('<ostrel-brand-bar copyrightText="Example Inc." />', {}, setup);
  expect(host.textContent!.trim()).toBe(`© ${new Date().getFullYear()} Example Inc.`);
  expect(host.querySelector('img')!.getAttribute('src')).toBe('/ostrel-assets/img/logos/ostrel/ostrel_vpl_horizontal_rgb.png');
});
