/** Stands in for a photo where the member has none to show. */
export const placeholderPicture = '/assets/images/account-pages/family-avatar-placeholder.png';
