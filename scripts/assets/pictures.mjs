import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { Resvg } from '@resvg/resvg-js';
import { drawing } from './drawings.mjs';

const root = new URL('../../', import.meta.url);
const fontFiles = [fileURLToPath(new URL('node_modules/@expo-google-fonts/figtree/700Bold/Figtree_700Bold.ttf', root))];

/** Each picture with its source in assets/pictures; a pixel picture also with its width, two or three times that on the screen. */
const pictures = {
  'assets/icon/favicon.png': { from: 'favicon', width: 96 },
  'assets/icon/icon.png': { from: 'icon', width: 1024 },
  'assets/images/login/login.png': { from: 'backdrop', width: 800 },
  'assets/images/login/logo.png': { from: 'logo', width: 240 },
  'assets/images/login/brand.png': { from: 'wordmark', width: 576 },
  'assets/images/biometric/biometric.png': { from: 'biometric', width: 153 },
  'assets/images/biometric/biometric_settings.png': { from: 'biometric-settings', width: 320 },
  'assets/images/account-pages/family-add-members.png': { from: 'family', width: 480 },
  'assets/images/account-pages/family-avatar-placeholder.png': { from: 'avatar', width: 320 },
  'assets/images/appointments/no-appointments.png': { from: 'no-appointments', width: 480 },
  'assets/images/clinic/location.svg': { from: 'location' },
  'assets/images/clinics/nav.svg': { from: 'my-location' },
  'assets/images/clinics/pin.svg': { from: 'map-pin' },
  'assets/images/medications/no-medications.svg': { from: 'no-medications' },
  'assets/images/notes/notes.png': { from: 'notes', width: 480 },
  'assets/images/tasks/no-tasks.png': { from: 'no-tasks', width: 480 },
  'assets/maintenance.svg': { from: 'maintenance' },
  // The map's markers for clusters of clinics, one picture for each size.
  ...Object.fromEntries(
    [53, 56, 66, 78, 90].map((width, index) => [`assets/map-pin-cluster/m${index + 1}.png`, { from: 'map-cluster', width }]),
  ),
  'solvance-assets/logos/bfc/BFC-Logo-Reverse.svg': { from: 'bfc', color: '#fff' },
  'solvance-assets/logos/ostrel/Ostrel-Logo-Reverse.svg': { from: 'ostrel', color: '#fff' },
  'ostrel-assets/img/logos/ostrel/ostrel_vpl_horizontal_rgb.png': { from: 'ostrel', color: '#002C77', width: 309 },
  'ostrel-assets/img/auth-container-bg.png': { from: 'sign-in-background', width: 800 },
  'ostrel-assets/img/auth-container-header-bg.png': { from: 'sign-in-header', width: 800 },
};

/** Every picture as [path, content]. */
export function drawPictures() {
  return Object.entries(pictures).map(([path, { width }]) => {
    const picture = new Resvg(sourceOf(path), {
      font: { loadSystemFonts: false, fontFiles },
      ...(width && { fitTo: { mode: 'width', value: width } }),
    });
    // `toString()` draws letters as paths, since an SVG in an `<img>` can't use the fonts of the page.
    return [path, width ? picture.render().asPng() : picture.toString()];
  });
}

/** The SVG source of a picture, with its drawings and its colour filled in. */
export function sourceOf(path) {
  const { from, color } = pictures[path];
  return withDrawings(readFileSync(new URL(`assets/pictures/${from}.svg`, root), 'utf8')).replace(/currentColor/g, color);
}

/** `<use href="menu">` in a source stands for the drawing of that name. */
export const withDrawings = source =>
  source.replace(/<use href="([^"]+)"([^>]*)\/>/g, (_, name, attributes) => embed(name, attributes));

function embed(name, attributes) {
  const { viewBox, content } = drawing(name);
  return `<svg viewBox="${viewBox}" overflow="visible"${attributes}>${content}</svg>`;
}
