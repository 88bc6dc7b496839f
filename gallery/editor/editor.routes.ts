import { importProvidersFrom, inject } from '@angular/core';
import type { Routes } from '@angular/router';
import { BehaviorSubject } from 'rxjs';
import { DynamicLoaderService } from '../../src/app/widget-loading/dynamic-loader.service';
import { SharedDropLists } from '../../src/widget-core/editing';
import { I18nFacadeService, LocalizationService } from '~/mobile-platform';
import { DynamicComponentLoaderModule, QUARL_DRAG_DROP_REGISTRY, QuarlConfigService, QuarlModule } from '~/widget-core';
import { EditorPage } from './editor.page';

/** Asks before the designer leaves the page: buttons and links work in edit mode, too, and the changes would be lost. */
const stay = (): boolean =>
  !inject(QuarlConfigService).editMode || confirm('Leave the page builder? What you have changed is stored nowhere.');

export default [
  {
    path: '',
    component: EditorPage,
    canDeactivate: [stay],
    providers: [
      // The same providers as in the app.
      importProvidersFrom(
        QuarlModule.forRoot({ enableExperimentalBindings: true }),
        DynamicComponentLoaderModule.forRootDeferred(),
      ),
      DynamicLoaderService,
      { provide: QUARL_DRAG_DROP_REGISTRY, useClass: SharedDropLists },
      // Needed by fields that take a date.
      LocalizationService,
      { provide: I18nFacadeService, useValue: { currentLanguage$: new BehaviorSubject('en') } },
    ],
  },
] satisfies Routes;
