/** Fetches what edit mode shows. Members never edit a page, and so never load it. */
export const loadEditing = () => import('./editing');
