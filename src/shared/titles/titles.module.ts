import { NgModule } from '@angular/core';
import { SolvanceIconModule, SolvanceStylingModule } from '~/ui/solvance';
import { CategoryLabelComponent } from './category-label.component';
import { PageSubtitleComponent } from './page-subtitle.component';
import { PageTitleComponent } from './page-title.component';

const components = [PageTitleComponent, PageSubtitleComponent, CategoryLabelComponent];

@NgModule({ declarations: components, imports: [SolvanceIconModule, SolvanceStylingModule], exports: components })
export class TitlesModule {}
