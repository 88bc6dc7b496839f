export * from './page-preparation.service';
export * from './quarl-config-loader.service';

/** For a lazy route: the pages that the server configures. */
export const loadContentPageModule = () => import('./content-page/content-page.module').then(module => module.ContentPageModule);
