/*
 * Declares the card and its three column parts and exports them together, since the card needs
 * their tags.
 */
import { NgModule } from '@angular/core';
import { KvrHcardCenterComponent, KvrHcardComponent, KvrHcardLeftComponent, KvrHcardRightComponent } from './hcard.component';

const components = [KvrHcardCenterComponent, KvrHcardComponent, KvrHcardLeftComponent, KvrHcardRightComponent];

@NgModule({ declarations: components, exports: components })
export class KvrHcardModule {}
