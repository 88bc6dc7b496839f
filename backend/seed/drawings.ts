import type { Image } from '../state/records';

/** Letters on a ground whose colour follows from them. */
export function drawLetters(letters: string, width: number, height: number): Image {
  const hue = [...letters].reduce((sum, letter) => sum + letter.charCodeAt(0) * 7, 0) % 360;
  const size = Math.min(height * 0.5, (width * 1.5) / letters.length);
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
<rect width="100%" height="100%" fill="hsl(${hue} 45% 36%)"/>
<text x="50%" y="50%" fill="#fff" font-family="sans-serif" font-weight="600" font-size="${size}" text-anchor="middle" dominant-baseline="central">${letters}</text>
</svg>`;
  return { type: 'image/svg+xml', bytes: Buffer.from(svg) };
}
