import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { ROUTES } from '~/util';

/** A legal document, by its type and the variation that it belongs to. */
export interface DocumentReference {
  type: string;
  variation?: string;
}

const path = `/${ROUTES.REGISTRATION.REGISTRATION_SINGLE_DOCUMENT.PATH}`;

/** The sentence by which somebody accepts legal documents, each a link. Its texts are those of the screen around it. */
@Component({
  selector: 'app-agreement',
  standalone: false,
  template: `
    {{ 'pre-agreement-text' | i18n }}
    @for (document of documents; track document.type) {
      @if ($last) {
        {{ 'and-the' | i18n }}
      }
      <a class="solvance-typography-button-2" [routerLink]="link(document)">{{ document.type | i18n }}</a>{{
        $last ? '. ' : $index < documents.length - 2 ? ', ' : ' '
      }}
    }
  `,
  styles: `
    :host {
      display: block;
    }

    a {
      color: var(--primary);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'solvance-typography-footnote' },
})
export class AgreementComponent {
  /** The documents in the order of the back end. The sentence names the last one first. */
  @Input({ transform: (documents: DocumentReference[]) => [...documents].reverse() }) documents: DocumentReference[] = [];

  protected link({ type, variation = '' }: DocumentReference): unknown[] {
    return [path.replace(':id', type), { variation }];
  }
}
