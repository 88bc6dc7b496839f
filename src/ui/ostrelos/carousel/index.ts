export * from './carousel-slide.component';
export * from './carousel.component';
export * from './carousel.module';
