/*
 * Makes both trail components available to whoever imports this module. They aren't standalone, so
 * whatever their templates use has to be imported here.
 */
import { AsyncPipe, NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { RouterLink } from '@angular/router';
import { KvrIconModule } from '../icon';
import { KvrListModule } from '../list';
import { KvrNavigationRailModule } from '../navigation-rail';
import { KvrSelectModule } from '../select';
import { KvrBreadcrumbNavComponent } from './breadcrumb-nav.component';
import { KvrBreadcrumbComponent } from './breadcrumb.component';

/**
 * Serves as declarations and exports alike, so a component added here can be used outside at once.
 */
const components = [KvrBreadcrumbComponent, KvrBreadcrumbNavComponent];

@NgModule({
  declarations: components,
  imports: [
    AsyncPipe,
    FormsModule,
    KvrIconModule,
    KvrListModule,
    KvrNavigationRailModule,
    KvrSelectModule,
    NgTemplateOutlet,
    RouterLink,
  ],
  exports: components,
})
export class KvrBreadcrumbModule {}
