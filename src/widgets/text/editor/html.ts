import { sanitizeHtml } from 'trdx-ostrelos-ui-widget-core';
import { typographyClass } from './typography';

/** Prepares a stored text for the editor. */
export const toEditor = (html: string): string => sanitizeHtml(html).replace(/>&nbsp;(?=<\/(p|h[1-6])>)/g, '>');

/** Turns the editor's HTML into that of the page. */
export function fromEditor(html: string): string {
  const text = document.createElement('template');
  text.innerHTML = html;
  // The editor needs a paragraph in each list item. On a page, both would have a margin.
  const only = `li > p[class="${typographyClass('p')}"]:first-child:not([style], :has(+ p))`;
  for (const paragraph of text.content.querySelectorAll(only)) paragraph.replaceWith(...paragraph.childNodes);
  // Without a character in it, an empty line would have no height.
  for (const line of text.content.querySelectorAll(':is(p, h1, h2, h3, h4, h5, h6):empty')) line.textContent = '\u00a0';
  return text.innerHTML;
}
