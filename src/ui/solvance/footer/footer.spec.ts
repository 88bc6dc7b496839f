/*
 * Draws the footer from a string of attributes and checks its links, its rights line and its
 * colours.
 */
import { provideRouter } from '@angular/router';
import { render } from '~/testing';
import { SolvanceFooterModule } from './footer.module';

/**
 * The attributes are pasted into the template, so a row can use bindings as well as plain
 * attributes. The links are queried when asked for, the rights line once.
 */
function draw(attributes = '', content = '') {
  const { host } = render(
    `<solvance-footer ${attributes}>${content}</solvance-footer>`,
    {},
    {
      imports: [SolvanceFooterModule],
      providers: [provideRouter([])],
    },
  );
  const links = () => [...host.querySelectorAll('a')].map(link => link.textContent?.trim());
  return { host, links, rights: host.querySelector('.solvance-footer__copy')?.textContent?.trim() };
}

const group = ['Brenk', 'Tobin Harrick', 'Ostrel', 'Orrin Vastel'];
const own = '<solvance-footer-custom-links><a href="#own">Own</a></solvance-footer-custom-links>';

// Each row projects the custom link, but it appears only in the third, where hideTerms takes the
// legal links away and the group's links remain. The second row gives no privacy address and so
// gets no such link.
it.each([
  ['', group],
  ['termsUrl="/terms" sitemapUrl="/map"', [...group, 'Terms of Use', 'Sitemap']],
  ['termsUrl="/terms" hideTerms', [...group, 'Own']],
  ['[coopLinks]="false" hideTerms', []],
])('links with %j to %j', (attributes, expected) => expect(draw(attributes, own).links()).toEqual(expected));

it('names the company and marks its link', () => {
  const { host, rights } = draw('company="Ostrel" customCopyright=""');
  expect(rights).toBe(`© ${new Date().getFullYear()} Ostrel, All Rights Reserved`);
  expect(host.querySelector('.solvance-footer__coop-section--links__active')?.textContent).toBe('Ostrel');
});

it('opens outbound links elsewhere, and colours itself', () => {
  const { host } = draw('termsUrl="https://terms.example" outBoundLinks surface="primary-surface" variant="dark"');
  // The target comes from the default of outBoundLinkTarget, which outBoundLinks puts to use.
  expect(host.querySelector<HTMLAnchorElement>('a[href="https://terms.example"]')?.target).toBe('_blank');
  const footer = host.querySelector('.solvance-footer--dark') as HTMLElement;
  expect(footer.style.getPropertyValue('--surface')).toBe('var(--primary-surface)');
});
