import { NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { PressableDirective } from '~/ui/core';
import { KvrIconModule } from '../icon';
import { KvrCarouselSlideComponent } from './carousel-slide.component';
import { KvrCarouselComponent } from './carousel.component';

const parts = [KvrCarouselComponent, KvrCarouselSlideComponent];

@NgModule({ declarations: parts, imports: [KvrIconModule, NgTemplateOutlet, PressableDirective], exports: parts })
export class KvrCarouselModule {}
