import DOMPurify from 'dompurify';

/**
 * HTML from outside without anything that runs or asks for input: scripts, frames, event handlers, script addresses, forms and
 * their fields. Ids, classes and inline styles stay, and so do the attributes named. A style element acts inside its parent only.
 */
export function sanitizeHtml(html: string, keptAttributes: string[] = []): string {
  const clean = document.createElement('template');
  clean.innerHTML = DOMPurify.sanitize(html, {
    // Without `target`, a link to another site would replace the app.
    ADD_ATTR: ['target', ...keptAttributes],
    // Links may lead to other apps, as "whatsapp:" does. Addresses that run a script are removed all the same.
    ALLOW_UNKNOWN_PROTOCOLS: true,
    // `SANITIZE_DOM` would drop ids such as "title", to which links lead. The DOM clobbering that it prevents also needs a
    // `name`, which is forbidden here.
    SANITIZE_DOM: false,
    FORBID_ATTR: ['name'],
    FORBID_TAGS: ['form', 'input', 'button', 'select', 'option', 'textarea', 'fieldset'],
    // Without `FORCE_BODY`, a style element at the very start is lost.
    FORCE_BODY: true,
  });
  for (const link of clean.content.querySelectorAll('[target]')) link.setAttribute('rel', 'noopener');
  for (const style of clean.content.querySelectorAll('style')) style.textContent = keepInside(style.textContent);
  return clean.innerHTML;
}

/** Only parsed rules go into the `@scope`: a stray `}` in the text could close it early. */
function keepInside(css: string): string {
  // iPhones can't construct a `CSSStyleSheet` before iOS 16.4.
  const { head } = document.implementation.createHTMLDocument();
  const style = head.appendChild(document.createElement('style'));
  style.textContent = css;
  const rules = Array.from(style.sheet!.cssRules, rule => rule.cssText).join(' ');
  // A CSS string may contain `</style>`, which would end the element.
  return `@scope { ${rules} }`.replaceAll('</', '<\\/');
}
