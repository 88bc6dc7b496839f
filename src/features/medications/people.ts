import { familyMemberImagePath } from '~/data/family-members';
import type { Person } from '~/data/medications';
import { type ProfileMetadata } from '~/mobile-platform';
import { fullName, initials } from '~/util';

/** How the screens show somebody of the lists. The member is named as in their profile. */
export function describePerson({ _id, first_name, last_name, image_id }: Person, own?: ProfileMetadata) {
  const [first = '', last = ''] = _id === null ? [own?.firstName, own?.lastName] : [first_name, last_name];
  return {
    firstName: first,
    fullName: fullName(first, last),
    initials: initials(first, last),
    picture: familyMemberImagePath(image_id),
  };
}
