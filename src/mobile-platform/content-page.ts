import { createAction } from '@ngrx/store';

/** Has the named content page load again, or every open one. */
export const reloadContentPage = createAction('[Content-Page] Reload', (pageId?: string) => ({ pageId }));
