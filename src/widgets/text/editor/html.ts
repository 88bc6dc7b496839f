import { sanitizeHtml } from 'trdx-ostrelos-ui-widget-core';
import { typographyClass } from './typography';

/** A stored text as the editor takes it. */
export const toEditor = (html: string): string => sanitizeHtml(html).replace(/>&nbsp;(?=<\/(p|h[1-6])>)/g, '>');

/** What the editor holds as a page shows it. */
export function fromEditor(html: string): string {
  const text = document.createElement('template');
  text.innerHTML = html;
  // The editor needs a paragraph in each list item. A page would give both their margin.
  const only = `li > p[class="${typographyClass('p')}"]:first-child:not([style], :has(+ p))`;
  for (const paragraph of text.content.querySelectorAll(only)) paragraph.replaceWith(...paragraph.childNodes);
  // An empty line would have no height.
  for (const line of text.content.querySelectorAll(':is(p, h1, h2, h3, h4, h5, h6):empty')) line.textContent = '\u00a0';
  return text.innerHTML;
}
