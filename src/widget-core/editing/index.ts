// The components of the edit mode. Their code loads when a page is first edited, so that members never load it.
export * from './block-picker.component';
export * from './config-controller.component';
export * from './drop-list-registry';
export * from './slot-editor.component';
