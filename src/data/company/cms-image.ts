import type { CmsImage } from '~/mobile-platform';

export enum StrapiImageSizeEnum {
  Large = 'large',
  Medium = 'medium',
  Small = 'small',
}

const renditions = ['large', 'medium', 'small', 'thumbnail'] as const;

/** Path of a picture's rendition in the given size, or the next smaller one that exists, for the image pipe. */
export function getStrapiImageUrl(image: CmsImage | undefined, size: StrapiImageSizeEnum, basePath: string): string | undefined {
  if (!image?.url) return undefined;
  const fitting = renditions.slice(renditions.indexOf(size));
  const url = fitting.map(rendition => image.formats?.[rendition]?.url).find(Boolean) ?? image.url;
  return `${basePath}?url=${url}`;
}
