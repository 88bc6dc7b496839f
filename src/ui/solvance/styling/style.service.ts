import { DOCUMENT, Injectable, inject } from '@angular/core';

/** Writes rules into the page's first screen style sheet, behind all rules that stand there. */
@Injectable({ providedIn: 'root' })
export class SolvanceStyleService {
  private readonly document = inject(DOCUMENT);
  private sheet: CSSStyleSheet | null = null;
  /** An index of the sheet's rules by selector: the sheet holds thousands, and start-up looks up hundreds. */
  private readonly rules = new Map<string, CSSStyleRule>();

  get headElement(): HTMLHeadElement | undefined {
    return this.document.head ?? undefined;
  }

  get cssStyleSheet(): CSSStyleSheet | null {
    if (!this.sheet && this.headElement) {
      this.sheet = [...this.document.styleSheets].find(isForScreens) ?? this.createCssStyleSheet();
      for (const rule of this.sheet?.cssRules ?? []) if (isStyleRule(rule)) this.remember(rule);
    }
    return this.sheet;
  }

  setStyle(selector: string, property: string, value: string): void {
    this.getStyleRule(selector)?.style.setProperty(property, value);
  }

  setStyles(selector: string, styles: Record<string, string>): void {
    for (const [property, value] of Object.entries(styles)) this.setStyle(selector, property, value);
  }

  /** The first rule with this selector in any letter case, or a new one at the sheet's end. */
  getStyleRule(selector: string): CSSStyleRule | undefined {
    const sheet = this.cssStyleSheet;
    if (!sheet) return undefined;
    const known = this.rules.get(selector.toLowerCase());
    if (known) return known;
    const rule = sheet.cssRules[sheet.insertRule(`${selector} {}`, sheet.cssRules.length)] as CSSStyleRule;
    this.remember(rule);
    return rule;
  }

  createCssStyleSheet(): CSSStyleSheet | null {
    const element = this.document.createElement('style');
    element.type = 'text/css';
    this.headElement?.append(element);
    return element.sheet;
  }

  private remember(rule: CSSStyleRule): void {
    const selector = rule.selectorText.toLowerCase();
    if (!this.rules.has(selector)) this.rules.set(selector, rule);
  }
}

function isForScreens({ disabled, media }: CSSStyleSheet): boolean {
  return !disabled && (media.mediaText === '' || media.mediaText.includes('screen'));
}

function isStyleRule(rule: CSSRule): rule is CSSStyleRule {
  return 'selectorText' in rule;
}
