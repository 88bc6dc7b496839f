/*
 * Declares and exports the buttons and their group, and imports what their templates need.
 */
import { NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { KvrIconModule } from '../icon';
import { KvrButtonGroupComponent } from './button-group.component';
import { KvrButtonComponent } from './button.component';
import { KvrFabButtonComponent } from './fab-button.component';
import { KvrIconButtonComponent } from './icon-button.component';

/**
 * `KvrButtonHostDirective` is absent because it is abstract and acts only through the components
 * that extend it.
 */
const components = [KvrButtonComponent, KvrButtonGroupComponent, KvrFabButtonComponent, KvrIconButtonComponent];

@NgModule({ imports: [KvrIconModule, NgTemplateOutlet], declarations: components, exports: components })
export class KvrButtonModule {}
