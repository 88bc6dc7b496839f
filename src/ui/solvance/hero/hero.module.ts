import { NgModule } from '@angular/core';
import { SolvanceStylingModule } from '../styling';
import {
  SolvanceHeroActionComponent,
  SolvanceHeroDescriptionComponent,
  SolvanceHeroHeadlineComponent,
  SolvanceHeroStatementComponent,
} from './hero-parts.component';
import { SolvanceHeroComponent } from './hero.component';

const components = [
  SolvanceHeroActionComponent,
  SolvanceHeroComponent,
  SolvanceHeroDescriptionComponent,
  SolvanceHeroHeadlineComponent,
  SolvanceHeroStatementComponent,
];

@NgModule({ declarations: components, imports: [SolvanceStylingModule], exports: components })
export class SolvanceHeroModule {}
