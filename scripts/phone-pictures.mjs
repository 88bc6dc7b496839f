// Draws the icons and launch pictures of the native projects.
import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { basename, dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { Resvg } from '@resvg/resvg-js';
import { PNG } from 'pngjs';
import { withDrawings } from './assets/pictures.mjs';

const templates = new URL('../node_modules/@capacitor/cli/assets/', import.meta.url);
const projects = { android: 'android-template', ios: 'ios-spm-template' };

/** How much of the picture the drawing fills, and how round the ground is, in parts of the shorter side. */
const looks = {
  'AppIcon-512@2x': { fill: 0.62 },
  ic_launcher: { fill: 0.72, round: 0.22 },
  ic_launcher_round: { fill: 0.62, round: 0.5 },
  // Phones cut an adaptive icon to a shape of their own, which may leave only its middle.
  ic_launcher_foreground: { fill: 0.42 },
  splash: { fill: 0.2 },
};

/** How many pixels a picture of 24 dp is wide, for each screen density. */
const densities = { mdpi: 24, hdpi: 36, xhdpi: 48, xxhdpi: 72, xxxhdpi: 96 };

/**
 * Replaces the pictures of Capacitor's project templates with the app's. A picture that is no longer the template's stays as it
 * is.
 */
export function drawPhonePictures(root) {
  for (const [system, template] of Object.entries(projects)) {
    if (!existsSync(join(root, system))) continue;
    const brought = mkdtempSync(join(tmpdir(), 'template-'));
    execFileSync('tar', ['-xzf', fileURLToPath(new URL(`${template}.tar.gz`, templates)), '-C', brought]);
    for (const path of readdirSync(brought, { recursive: true }).filter(file => file.endsWith('.png'))) {
      const [file, old] = [join(root, system, path), readFileSync(join(brought, path))];
      if (existsSync(file) && readFileSync(file).equals(old)) writeFileSync(file, replacement(path, old));
    }
    rmSync(brought, { recursive: true });
  }
  if (existsSync(join(root, 'android'))) drawNotificationIcon(join(root, 'android/app/src/main/res'));
}

/** Without a ground: Android shows only the shape of a notification icon, in a colour of the system's. */
function drawNotificationIcon(resources) {
  for (const [density, size] of Object.entries(densities)) {
    const file = join(resources, `drawable-${density}`, 'notification.png');
    if (existsSync(file)) continue;
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, draw(size, size, { fill: 0.92, ground: 'none' }).asPng());
  }
}

function replacement(path, old) {
  const [width, height] = [16, 20].map(place => old.readUInt32BE(place));
  const look = looks[basename(path, '.png').replace(/^splash-.*/, 'splash')];
  const picture = draw(width, height, look);
  return look.round ? picture.asPng() : opaquePng(picture);
}

function draw(width, height, { fill, round = 0, ground = '#005A8E' }) {
  const side = Math.min(width, height);
  const size = side * fill;
  const place = `x="${(width - size) / 2}" y="${(height - size) / 2}" width="${size}" height="${size}"`;
  const source = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">
    <rect width="${width}" height="${height}" rx="${side * round}" fill="${ground}" />
    <use href="own/tallivo-care" ${place} fill="#fff" />
  </svg>`;
  return new Resvg(withDrawings(source), { fitTo: { mode: 'width', value: width } }).render();
}

/** Writes a PNG without an alpha channel. Apple refuses icons with one, even if nothing in them is transparent. */
function opaquePng({ width, height, pixels }) {
  const picture = new PNG({ width, height });
  picture.data = pixels;
  return PNG.sync.write(picture, { colorType: 2 });
}
