import { Component } from '@angular/core';
import { KvrCarouselModule } from './carousel.module';

@Component({
  imports: [KvrCarouselModule],
  template: `
    <h1>Carousel</h1>
    @for (look of looks; track look.name) {
      <h2>{{ look.name }}</h2>
      <ostrel-carousel
        [disableAutoRotate]="$index > 0"
        [slidesVisible]="look.visible"
        [stepSize]="look.visible"
        [showInnerArrows]="look.name !== 'As high as what is in view'"
        [innerArrowsOutside]="look.name === 'Two at a time, arrows outside'"
        [showArrows]="look.name === 'As high as what is in view'"
        [enableFixedHeight]="look.name !== 'As high as what is in view'"
        [autoSlideHeight]="look.name === 'As high as what is in view'"
      >
        @for (text of texts.slice(0, look.count); track text) {
          <ostrel-carousel-slide>
            <div class="kvr-u-box--md" [style]="{ height: '100%', padding: $count < 5 || look.visible > 1 ? '' : '16px 64px' }">
              {{ text }}
              <p><a href="#">Read more</a></p>
            </div>
          </ostrel-carousel-slide>
        }
      </ostrel-carousel>
    }
  `,
})
export default class CarouselPage {
  protected readonly texts = [
    'Drink enough.',
    'Go for a walk after each meal, even if it is only once around the house.',
    'Sleep.',
    'Call somebody whom you have not heard of for a while.',
    'Take your medication at the same time every day: the app reminds you.',
  ];
  protected readonly looks = [
    { name: 'One by one', visible: 1, count: 5 },
    { name: 'Two at a time, arrows outside', visible: 2, count: 5 },
    { name: 'As high as what is in view', visible: 1, count: 5 },
    { name: 'Too few', visible: 3, count: 1 },
  ];
}
