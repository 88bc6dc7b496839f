import type { FamilyMember } from './family-member';
import type { ChosenPhoto } from './photos';

/** What a member's form sends. Without an id it makes a new one; `imageId` null takes the stored photo away. */
export type FamilyMemberData = Omit<FamilyMember, '_id' | 'imageId'> & { _id?: string; imageId?: null };

/** The multipart form in which a family member travels. The back end reads it in order: the photo stands before the data. */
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
