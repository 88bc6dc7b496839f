/** Small drawings for the pages, as `data:` URLs. */
const picture = (width: number, height: number, shapes: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${shapes}</svg>`)}`;

/**
 * Gives the wide pictures one size and a ground colour. SVG paints in the order of the markup, so
 * the ground comes first and the shapes cover it. Their coordinates run from 0 to 320 across and
 * from 0 to 180 down; what lies beyond is cut off.
 */
const scene = (ground: string, shapes: string) => picture(320, 180, `<rect width="320" height="180" fill="${ground}"/>${shapes}`);

/**
 * Square, for the avatar, and therefore made without `scene`. The head reaches from 22 to 58 in
 * height, and the shoulders are half an ellipse that rises from the lower edge to 68, which leaves
 * a gap of 10 between them.
 */
export const person = picture(
  100,
  100,
  '<rect width="100" height="100" fill="#dbe7ee"/><g fill="#6f93a8"><circle cx="50" cy="40" r="18"/><path d="M16 100a34 32 0 0 1 68 0z"/></g>',
);

/** A path that leads over hills into the sun. */
export const hills = scene(
  '#d3ecf7',
  `<circle cx="236" cy="62" r="26" fill="#f7c948"/>
<path d="M0 124q80-62 170-12t150-18v86H0z" fill="#8fcf9f"/>
<path d="M0 156q110-52 320-12v36H0z" fill="#57a773"/>
<path d="M118 180q34-26 70-30t34-22l10 1q-2 22-32 30t-38 21z" fill="#f4e3c1"/>`,
);

/** The moon and stars above a sleeping town. */
export const night = scene(
  '#26335c',
  `<path d="M236 34a34 34 0 1 0 30 50 30 30 0 0 1-30-50z" fill="#f9e7a3"/>
<g fill="#fff"><circle cx="62" cy="40" r="2.5"/><circle cx="118" cy="66" r="2"/><circle cx="160" cy="28" r="2.5"/><circle cx="36" cy="88" r="2"/></g>
<path d="M0 180v-44h40v-22h46v30h38v-38l28-18 28 18v38h44v-24h44v30h52v30z" fill="#131c3a"/>
<path d="M52 126h12v10H52zm90 4h14v12h-14zm98 4h12v10h-12z" fill="#f7c948"/>`,
);

/**
 * A sticking plaster, drawn level and then turned as a group by 24 degrees around 160, 90, the
 * middle of the scene. Strip, pad and dots are all centred on that point, so the picture stays in
 * the middle. The corner radius of 32 is half the strip's height and makes its ends round.
 */
export const plaster = scene(
  '#fde8e0',
  `<g transform="rotate(-24 160 90)"><rect x="76" y="58" width="168" height="64" rx="32" fill="#e9a17c"/><rect x="126" y="58" width="68" height="64" fill="#f6c9ae"/>
<g fill="#c9805c"><circle cx="148" cy="78" r="3"/><circle cx="172" cy="78" r="3"/><circle cx="148" cy="102" r="3"/><circle cx="172" cy="102" r="3"/></g></g>`,
);

/** A heart with its beat. */
export const heart = scene(
  '#e3f1ec',
  `<path d="M160 150c-70-44-66-108-26-108 16 0 24 12 26 20 2-8 10-20 26-20 40 0 44 64-26 108z" fill="#e2725b"/>
<path d="M92 96h42l12-24 18 46 12-22h52" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>`,
);

/**
 * Drawn with lines alone: the group sets stroke and no fill for wheels and frame alike. The frame
 * starts at the centre of the left wheel, 104, 118, and its first stroke ends at that of the right
 * one, 216, 118. Most steps are relative, so moving a wheel means adjusting the path, too.
 */
export const bicycle = scene(
  '#e6ecf7',
  `<g fill="none" stroke="#2b5f8a" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"><circle cx="104" cy="118" r="34"/><circle cx="216" cy="118" r="34"/>
<path d="M104 118l34-58h62l16 58M138 60l24 58h-58m58 0l38-58m-76-14h24m52 14l-4-18h18"/></g>`,
);
