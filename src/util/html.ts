import DOMPurify from 'dompurify';

/**
 * HTML from outside without anything that runs: scripts, frames, event handlers and script addresses. Ids, classes and inline
 * styles stay, and so do the attributes named.
 */
export function sanitizeHtml(html: string, keptAttributes: string[] = []): string {
  return DOMPurify.sanitize(html, {
    // Without its target, a link to another site would take the place of the app.
    ADD_ATTR: ['target', ...keptAttributes],
    // Would drop ids such as "title", to which links lead. What it guards against needs a "name" too.
    SANITIZE_DOM: false,
    FORBID_ATTR: ['name'],
  });
}
