/*
 * Declares and exports both kinds of badge from one list, so the two cannot drift apart.
 */
import { NgModule } from '@angular/core';
import { KvrIconModule } from '../icon';
import { KvrBadgeComponent } from './badge.component';
import { KvrSocialBadgeComponent } from './social-badge.component';

const components = [KvrBadgeComponent, KvrSocialBadgeComponent];

@NgModule({ declarations: components, imports: [KvrIconModule], exports: components })
export class KvrBadgeModule {}
