export type { KvrPopupSide } from './place-popup';
export * from './popup-content.component';
export * from './popup.directive';
export * from './popup.module';
