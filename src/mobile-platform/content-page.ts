import { createAction } from '@ngrx/store';

/** Makes the content page with this id load again, or every open one without an id. */
export const reloadContentPage = createAction('[Content-Page] Reload', (pageId?: string) => ({ pageId }));
