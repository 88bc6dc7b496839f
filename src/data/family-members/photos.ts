import type { Photo } from '~/device';
import { range } from 'es-toolkit';

/** A photo that the member has chosen but not sent yet. */
export interface ChosenPhoto {
  imageFile: Blob;
  imageName: string;
}

/** The bytes of a base64 text as a file of the given type. */
export function convertB64toBlob(base64: string, type: string): Blob {
  const bytes = atob(base64);
  // Converted in slices, since `Uint8Array.from` makes a list with an entry for each byte, which is too long for a whole photo.
  const slices = range(0, bytes.length, 512).map(start =>
    Uint8Array.from(bytes.slice(start, start + 512), byte => byte.charCodeAt(0)),
  );
  return new Blob(slices, { type });
}

/** An address under which a photo can be shown at once. */
export function convertB64ToImageUri({ format, base64String }: Photo): string {
  return `data:image/${format};base64,${base64String}`;
}

/** A file name without ending: the prefix and up to twelve random digits. */
export function generateImageName(prefix = ''): string {
  return `${prefix}${Math.floor(Math.random() * 999_999_999_999)}`;
}
