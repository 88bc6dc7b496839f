/*
 * Declares the container, the drawer and its content, and exports the same list, so that a
 * component added there is also usable by importing modules.
 */
import { NgModule } from '@angular/core';
import { PressableDirective } from '~/ui/core';
import { KvrIconModule } from '../icon';
import { KvrDrawerContainerComponent } from './drawer-container.component';
import { KvrDrawerComponent, KvrDrawerContentComponent } from './drawer.component';

const components = [KvrDrawerComponent, KvrDrawerContainerComponent, KvrDrawerContentComponent];

@NgModule({ declarations: components, imports: [KvrIconModule, PressableDirective], exports: components })
export class KvrDrawerModule {}
