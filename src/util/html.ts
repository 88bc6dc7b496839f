import DOMPurify from 'dompurify';

/**
 * HTML from outside without anything that runs or asks for input: scripts, frames, event handlers, script addresses, forms and
 * their fields. Ids, classes and inline styles stay, and so do the attributes named. A style element acts inside its parent only.
 */
export function sanitizeHtml(html: string, keptAttributes: string[] = []): string {
  const clean = document.createElement('template');
  clean.innerHTML = DOMPurify.sanitize(html, {
    // Without its target, a link to another site would take the place of the app.
    ADD_ATTR: ['target', ...keptAttributes],
    // Would drop ids such as "title", to which links lead. What it guards against needs a "name" too.
    SANITIZE_DOM: false,
    FORBID_ATTR: ['name'],
    FORBID_TAGS: ['form', 'input', 'button', 'select', 'option', 'textarea', 'fieldset'],
    // Else a style element at the very start is lost.
    FORCE_BODY: true,
  });
  for (const link of clean.content.querySelectorAll('[target]')) link.setAttribute('rel', 'noopener');
  for (const style of clean.content.querySelectorAll('style')) style.textContent = keepInside(style.textContent);
  return clean.innerHTML;
}

/** Only whole rules go in, so that none can close the scope early. */
function keepInside(css: string): string {
  const sheet = new CSSStyleSheet();
  sheet.replaceSync(css);
  const rules = Array.from(sheet.cssRules, rule => rule.cssText).join(' ');
  // Nor may a text in a rule close the element.
  return `@scope { ${rules} }`.replaceAll('</', '<\\/');
}
