export * from './accordion-click.service';
export * from './breakpoint.service';
export * from './clicks-outside';
export * from './config.service';
export * from './foundation.module';
export * from './scroll-container.directive';
export * from './window-events.service';
export * from './window-refs';
