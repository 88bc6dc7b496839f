/** Percent-encodes every character but the ASCII letters and digits. */
export function urlEncode(text: string): string {
  return encodeURIComponent(text).replace(
    /[~!*()'\-_.]/g,
    mark => `%${mark.charCodeAt(0).toString(16).toUpperCase().padStart(2, '0')}`,
  );
}

/** In small letters, without slashes; a line feed becomes the letter n. */
export function stripIllegalChars(text: string): string {
  return text.toLowerCase().replace(/[/\\]/g, '').replaceAll('\n', 'n');
}

/** What follows the last marker, up to the first delimiter after it. */
export function stripFullPath(text: string, marker: string, delimiter: string): string {
  const start = text.lastIndexOf(marker);
  return text.slice(start < 0 ? 0 : start + marker.length).split(delimiter)[0];
}
