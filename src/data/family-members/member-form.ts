import type { FamilyMember } from './family-member';
import type { ChosenPhoto } from './photos';

/** The data that the form for a family member sends. Without an id, they create a new person; `imageId: null` removes the stored photo. */
export type FamilyMemberData = Omit<FamilyMember, '_id' | 'imageId'> & { _id?: string; imageId?: null };

/**
 * The multipart form with which a family member is sent. The photo must come before the data, since the back end reads the parts
 * in order.
 */
export function toMemberForm(member: FamilyMemberData, photo?: ChosenPhoto): FormData {
  const form = new FormData();
  if (photo) form.append('file', photo.imageFile, photo.imageName);
  const trimmed = { ...member, firstName: member.firstName.trim(), lastName: member.lastName.trim() };
  form.append('data', JSON.stringify(trimmed));
  return form;
}

/** What `toMemberForm` has put into a form. */
export function readMemberForm(form: FormData): { member: FamilyMemberData; photo?: ChosenPhoto } {
  const file = form.get('file') as File | null;
  return {
    member: JSON.parse(form.get('data') as string) as FamilyMemberData,
    photo: file ? { imageFile: file, imageName: file.name } : undefined,
  };
}
