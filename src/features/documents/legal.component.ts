import { ChangeDetectionStrategy, Component, inject, type OnDestroy } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { DocumentFacadeService } from '~/data/documents';

/** Lists the legal documents that hold for the member. */
@Component({
  selector: 'app-legal',
  standalone: false,
  template: `
    <ion-content [forceOverscroll]="false">
      <app-page-title [title]="'terms-and-policies' | i18n" />
      @for (type of types(); track type.code) {
        <app-multiline-button [mainText]="type.code | i18n" [link]="'single-document/' + type.code" [addTopBorder]="$first" />
      }
    </ion-content>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LegalComponent implements OnDestroy {
  private readonly documents = inject(DocumentFacadeService);
  protected readonly types = toSignal(this.documents.documentTypesV2$);

  constructor() {
    this.documents.loadDocumentV2Types('');
  }

  ngOnDestroy(): void {
    this.documents.resetDocumentTypes();
  }
}
