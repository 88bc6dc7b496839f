import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/nav-controller';
import { I18nFacadeService, ToastService } from '~/mobile-platform';
import { ErrorCode } from '~/util';

/** Switches the language of the whole app. */
@Component({
  selector: 'app-select-language',
  standalone: false,
  template: `
    <ion-content [forceOverscroll]="false">
      <app-page-title [title]="'title' | i18n" />
      @let current = i18n.currentLanguage$ | async;
      @for (language of i18n.availableLanguageList$ | async; track language.code) {
        @let isCurrent = language.code === current;
        <app-multiline-button
          [mainText]="language.title"
          [addTopBorder]="$first"
          iconCollection="status"
          [iconName]="isCurrent ? 'check-outline' : ''"
          iconColor="var(--primary-surface)"
          [returnOnClickedEvent]="true"
          [current]="isCurrent"
          (buttonClicked)="i18n.switchLanguage(language.code)"
        />
      }
    </ion-content>
    <app-bottom-zone [showButton]="true" buttonSize="xlarge" [buttonText]="'done' | i18n" (buttonClicked)="nav.back()" />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SelectLanguageComponent {
  protected readonly i18n = inject(I18nFacadeService);
  protected readonly nav = inject(NavController);

  constructor() {
    this.i18n.loadAvailableLanguageList();
    const toasts = inject(ToastService);
    this.i18n.languageFailed$
      .pipe(takeUntilDestroyed())
      .subscribe(() => void toasts.error(this.i18n.get('', ErrorCode.somethingWentWrong)));
  }
}
