/*
 * Declares the footer's components and exports the same list, so that a module importing this one
 * can use each of their tags in its templates.
 */
import { NgModule } from '@angular/core';
import { KvrFooterCorpLinksComponent, KvrFooterLogoComponent, KvrFooterSocialBadgesComponent } from './footer-parts.component';
import { KvrBrandBarComponent, KvrFooterComponent, KvrFooterCoopLinksComponent } from './footer.component';

const components = [
  KvrBrandBarComponent,
  KvrFooterComponent,
  KvrFooterCoopLinksComponent,
  KvrFooterCorpLinksComponent,
  KvrFooterLogoComponent,
  KvrFooterSocialBadgesComponent,
];

@NgModule({ declarations: components, exports: components })
export class KvrFooterModule {}
