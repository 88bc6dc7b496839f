export interface FamilyMember {
  _id: string;
  firstName: string;
  lastName: string;
  /** Key of the value list "relationship-list". */
  relationship: string;
  /** Key of the value list "gender-list"; may be empty. */
  gender: string;
  /** Date of birth, as an ISO 8601 text. */
  dob: string;
  /** The stored photo, if there is one. */
  imageId?: string | null;
}

/** The path of a stored photo, for the image pipe; undefined when there is none. */
export function familyMemberImagePath(imageId?: string | null): string | undefined {
  return imageId ? `proxy/family-member/image?id=${imageId}` : undefined;
}
