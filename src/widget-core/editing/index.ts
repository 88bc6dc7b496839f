// What edit mode shows. It is fetched when a page is first edited, so that members never load it.
export * from './config-controller.component';
