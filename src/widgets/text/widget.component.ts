import { ChangeDetectionStrategy, Component, inject, ViewEncapsulation } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { map } from 'rxjs';
import { sanitizeHtml, WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';

export interface TextConfig {
  /** HTML. */
  text?: string;
  margin?: string;
  linkColor?: string;
}

/** A formatted text. */
@Component({
  selector: 'ostrel-text-widget',
  template: `<div class="ostrel-text-widget__content" [style.--primary]="config.linkColor" [innerHTML]="html$ | async"></div>`,
  styleUrl: './widget.component.scss',
  standalone: false,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ostrel-text-widget' },
})
export class TextWidgetComponent extends WidgetBaseComponent<TextConfig> {
  private readonly sanitizer = inject(DomSanitizer);

  /** Cleaned by our own rules: the framework's would drop the inline styles. */
  protected readonly html$ = this.config$.pipe(map(() => this.sanitizer.bypassSecurityTrustHtml(sanitizeHtml(this.configText))));

  /** The text with the margin in each tag whose last attribute stands in double quotes, as the editor writes them. */
  get configText(): string {
    const { text = '', margin } = this.config;
    return margin ? text.replaceAll('">', () => `" style="margin: ${margin};">`) : text;
  }
}
