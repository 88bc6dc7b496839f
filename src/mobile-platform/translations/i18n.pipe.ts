import {
  ChangeDetectorRef,
  DestroyRef,
  inject,
  InjectionToken,
  NgModule,
  Pipe,
  type ModuleWithProviders,
  type PipeTransform,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { I18nFacadeService } from './i18n.facade';

/** The group of the language pack whose texts a module's screens show. */
export const I18N_PIPE_FEATURE = new InjectionToken<string>('i18_PIPE_FEATURE');

/** Shows the text of a key; nothing until there are texts. */
@Pipe({ name: 'i18n', standalone: false, pure: false })
export class I18nPipe implements PipeTransform {
  private readonly i18n = inject(I18nFacadeService);
  private readonly feature = inject(I18N_PIPE_FEATURE);

  constructor() {
    // Absent where a screen takes the pipe as a service, to read texts in code.
    const view = inject(ChangeDetectorRef, { optional: true });
    this.i18n.languagePack$.pipe(takeUntilDestroyed(inject(DestroyRef))).subscribe(() => view?.markForCheck());
  }

  transform(key: string, ..._: unknown[]): string {
    return this.i18n.isReady$.value ? this.i18n.get(this.feature, key) : '';
  }
}

@NgModule({ declarations: [I18nPipe], exports: [I18nPipe], providers: [I18nPipe] })
export class I18nPipeModule {
  /** For a screen module: its texts are those of the given group. */
  static forChild(feature: string): ModuleWithProviders<I18nPipeModule> {
    return { ngModule: I18nPipeModule, providers: [{ provide: I18N_PIPE_FEATURE, useValue: feature }] };
  }
}
