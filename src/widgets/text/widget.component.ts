import { ChangeDetectionStrategy, Component, inject, ViewEncapsulation, type OnDestroy } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { debounceTime, map, Subject } from 'rxjs';
import {
  PageComponent,
  QuarlConfigService,
  sanitizeHtml,
  WidgetBaseComponent,
  WidgetOutletComponent,
} from 'trdx-ostrelos-ui-widget-core';

export interface TextConfig {
  /** HTML. */
  text?: string;
  margin?: string;
  linkColor?: string;
}

/** A formatted text, which designers edit in its place. */
@Component({
  selector: 'ostrel-text-widget',
  template: `@if (editor$ | async; as editor) {
      <div [style.--primary]="config.linkColor">
        <ng-container *ngComponentOutlet="editor; inputs: { text: config.text ?? '', edited }" />
      </div>
    } @else {
      <div class="ostrel-text-widget__content" [style.--primary]="config.linkColor" [innerHTML]="html$ | async"></div>
    }`,
  styleUrl: './widget.component.scss',
  standalone: false,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ostrel-text-widget' },
})
export class TextWidgetComponent extends WidgetBaseComponent<TextConfig> implements OnDestroy {
  private readonly sanitizer = inject(DomSanitizer);
  private readonly _hostWidgetOutlet = inject(WidgetOutletComponent);
  private readonly _quarlConfigService = inject(QuarlConfigService);
  private readonly page = inject(PageComponent, { optional: true });
  private readonly edits$ = new Subject<void>();

  /** Cleaned by `sanitizeHtml`, since Angular's own sanitizer would remove the inline styles. */
  protected readonly html$ = this.config$.pipe(
    map(() => this.sanitizer.bypassSecurityTrustHtml(frameTables(sanitizeHtml(this.configText)))),
  );

  protected readonly editor$ = this._quarlConfigService
    .whileEditing(() => import('./editor/editor.component'))
    .pipe(map(part => (this.page?.isEditable === false ? undefined : part?.TextEditorComponent)));

  constructor() {
    super();
    // `debounceTime` emits what still waits when the stream completes, so no edit is lost.
    this.edits$.pipe(debounceTime(250)).subscribe(() => {
      const { text } = this.config;
      this._hostWidgetOutlet.config = { ...this._hostWidgetOutlet.config, text };
    });
  }

  /** The text with the margin added to each tag whose last attribute has double quotes, as the editor writes them. */
  get configText(): string {
    const { text = '', margin } = this.config;
    return margin ? text.replaceAll('">', () => `" style="margin: ${margin};">`) : text;
  }

  override ngOnDestroy(): void {
    this.edits$.complete();
    super.ngOnDestroy();
  }

  /** Reports an edit once the designer pauses. The block's options hold it already. */
  _changed(): void {
    this.edits$.next();
  }

  protected readonly edited = (text: string): void => {
    this.config.text = text;
    this._changed();
  };
}

/** Puts each table into a frame that scrolls sideways, since it may be wider than the phone. */
function frameTables(html: string): string {
  const page = document.createElement('template');
  page.innerHTML = html;
  for (const table of page.content.querySelectorAll('table')) {
    const frame = document.createElement('div');
    frame.className = 'ostrel-text-widget__table';
    table.replaceWith(frame);
    frame.append(table);
  }
  return page.innerHTML;
}
