export * from './side-scroller.component';
export * from './side-scroller.module';
