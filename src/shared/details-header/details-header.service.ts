import { DestroyRef, EventEmitter, inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { I18nFacadeService, OpenPagesService } from '~/mobile-platform';
import { exhaustMap, filter, take, type Observable } from 'rxjs';
import { HeaderService } from '../header';
import { ModalDialogButtonAction, ModalDialogService, type ModalDialogSize } from '../modal-dialog';

/** The texts of the question before something is deleted. General texts stand in for those that are left out. */
export interface DeleteQuestion {
  title?: string;
  subTitle?: string;
  yes?: string;
  no?: string;
  size?: ModalDialogSize;
}

/** The header of a page about one thing: coloured like the block below it, with an icon that deletes the thing. Each page provides its own. */
@Injectable()
export class DetailsHeaderService {
  private readonly header = inject(HeaderService);
  private readonly dialogs = inject(ModalDialogService);
  private readonly i18n = inject(I18nFacadeService);
  private readonly pageLeft = inject(DestroyRef);
  private readonly deleteTapped = new EventEmitter<void>();

  constructor() {
    inject(OpenPagesService).open(this.pageLeft);
  }

  /** Sets icon and colour of the header, which drops both with each navigation. To be called whenever the member comes to the page. */
  show(): void {
    this.header.addIcons([{ icon: 'trash-can-2-outline', collection: 'action', pos: 1, emitter: this.deleteTapped }]);
    this.header.setTempBg('var(--primary-highlight-active)');
  }

  /** Calls `remove` when the member has tapped the icon and confirmed the question. After that, it works again only after a failure. */
  onDelete(remove: () => void, failed$: Observable<unknown>, question: () => DeleteQuestion = () => ({})): void {
    this.deleteTapped
      .pipe(
        exhaustMap(() => this.isSure(question())),
        filter(isSure => isSure),
        exhaustMap(() => {
          remove();
          return failed$.pipe(take(1));
        }),
        takeUntilDestroyed(this.pageLeft),
      )
      .subscribe();
  }

  private async isSure({ title, subTitle, yes, no, size }: DeleteQuestion): Promise<boolean> {
    const { Agree, Cancel } = ModalDialogButtonAction;
    const text = (key: string): string => this.i18n.get('', key);
    const { action } = await this.dialogs.open(
      {
        title: title ?? text('are-you-sure-want-delete'),
        subTitle,
        buttons: [
          { text: yes ?? text('yes'), size: 'xlarge', variant: 'basic', action: Agree },
          { text: no ?? text('no'), size: 'xlarge', variant: 'outline', action: Cancel },
        ],
      },
      size,
    );
    return action === Agree;
  }
}
