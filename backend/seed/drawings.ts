/*
 * Draws pictures as SVG text and returns them as images, with the markup itself as their bytes.
 */
import type { Image } from '../state/records';

/** Draws letters on a background, whose colour is computed from them. */
export function drawLetters(letters: string, width: number, height: number): Image {
  // "AB" gives (65 + 66) * 7 = 917, and 917 % 360 is the hue 197. The same letters always get the
  // same colour, in whatever order they stand.
  const hue = [...letters].reduce((sum, letter) => sum + letter.charCodeAt(0) * 7, 0) % 360;
  // Long texts shrink to the width: "ACME" on 100 by 100 gets min(50, 37.5) = 37.5. For an empty
  // text the division gives Infinity, so half the height is used.
  const size = Math.min(height * 0.5, (width * 1.5) / letters.length);
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
<rect width="100%" height="100%" fill="hsl(${hue} 45% 36%)"/>
<text x="50%" y="50%" fill="#fff" font-family="sans-serif" font-weight="600" font-size="${size}" text-anchor="middle" dominant-baseline="central">${letters}</text>
</svg>`;
  return { type: 'image/svg+xml', bytes: Buffer.from(svg) };
}

/** A smiling child with two plaits. */
export function drawChild(size: number): Image {
  // Shapes use a grid of 100 by 100, which `size` merely scales. Later shapes cover earlier ones,
  // so the hair must come before the face.
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="0 0 100 100">
<rect width="100" height="100" fill="#bfe3d6"/>
<path d="M18 100a32 26 0 0 1 64 0z" fill="#e2725b"/>
<path d="M26 44c-10 10-8 26-4 34M74 44c10 10 8 26 4 34" fill="none" stroke="#6b4226" stroke-width="9" stroke-linecap="round"/>
<circle cx="50" cy="44" r="27" fill="#6b4226"/>
<ellipse cx="50" cy="49" rx="21" ry="23" fill="#f3c9a5"/>
<path d="M29 46c4-14 18-18 21-18s17 4 21 18c-12-1-18-6-21-12-3 6-9 11-21 12z" fill="#6b4226"/>
<circle cx="42" cy="51" r="2.6" fill="#33241a"/><circle cx="58" cy="51" r="2.6" fill="#33241a"/>
<path d="M41 60c4 6 14 6 18 0" fill="none" stroke="#a4483c" stroke-width="2.6" stroke-linecap="round"/>
</svg>`;
  return { type: 'image/svg+xml', bytes: Buffer.from(svg) };
}
