/*
 * Makes the font files that the style sheets ask for from the typefaces in node_modules, cut down
 * to one shared set of characters. The table names each output and its face, and cutFonts turns
 * every pair of file name and ending into one read and one conversion. Nothing is written here:
 * the caller gets paths with their contents.
 */
import { readFile } from 'node:fs/promises';
import subsetFont from 'subset-font';

const packages = new URL('../../node_modules/@expo-google-fonts/', import.meta.url);
/**
 * From file ending to the format name that subset-font takes. An ending used in the table needs an
 * entry here.
 */
const formats = { ttf: 'truetype', woff: 'woff', woff2: 'woff2' };

/** The files that the style sheets name, each with the typeface that it holds. */
const fonts = [
  {
    folder: 'solvance-assets/fonts/Mute',
    endings: ['woff', 'woff2'],
    family: 'NotoSans',
    files: {
      'Mute-Light': '300Light',
      'Mute-LightItalic': '300Light_Italic',
      'Mute-Regular': '400Regular',
      'Mute-RegularItalic': '400Regular_Italic',
      'Mute-Medium': '500Medium',
      'Mute-MediumItalic': '500Medium_Italic',
      'Mute-SemiBold': '600SemiBold',
      'Mute-Bold': '700Bold',
      'Mute-BoldItalic': '700Bold_Italic',
    },
  },
  {
    folder: 'solvance-assets/fonts/Grifo',
    endings: ['woff', 'woff2'],
    family: 'Figtree',
    files: { GrifoSemiBold: '700Bold' },
  },
  {
    folder: 'solvance-assets/fonts/BFC Display',
    endings: ['ttf'],
    family: 'Figtree',
    files: { BFCDisplay_Rg: '400Regular', BFCDisplay_Bd: '700Bold' },
  },
  {
    folder: 'solvance-assets/fonts/Noto Sans',
    endings: ['ttf'],
    family: 'NotoSans',
    files: {
      'NotoSans-Light': '300Light',
      'NotoSans-LightItalic': '300Light_Italic',
      'NotoSans-Regular': '400Regular',
      'NotoSans-Italic': '400Regular_Italic',
      'NotoSans-Medium': '500Medium',
      'NotoSans-MediumItalic': '500Medium_Italic',
      'NotoSans-Bold': '700Bold',
      'NotoSans-BoldItalic': '700Bold_Italic',
    },
  },
  {
    folder: 'ostrel-assets/fonts',
    endings: ['woff'],
    family: 'Figtree',
    files: {
      'ProximaNova-Reg-webfont': '400Regular',
      'ProximaNova-RegIt-webfont': '400Regular_Italic',
      'ProximaNova-Sbold-webfont': '600SemiBold',
      'ProximaNova-SboldIt-webfont': '600SemiBold_Italic',
      'ProximaNova-Bold-webfont': '700Bold',
      'ProximaNova-BoldIt-webfont': '700Bold_Italic',
      'ProximaNova-Extrabold': '800ExtraBold',
    },
  },
];
/**
 * The keys are the `family` values above, which also begin the names of the TTF files; the values
 * are the package folders.
 */
const folders = { Figtree: 'figtree', NotoSans: 'noto-sans' };

/** The characters that the fonts keep: the Latin alphabets of Europe with their punctuation. */
const characters = [
  ...characterRange(0x20, 0x7e),
  ...characterRange(0xa0, 0x17f),
  ...characterRange(0x218, 0x21b),
  ...characterRange(0x2010, 0x2027),
  ...'ẞ‰′″‹›€™←↑→↓−≤≥',
].join('');

/**
 * Both ends are included: 0x218 to 0x21b gives four characters.
 */
function characterRange(first, last) {
  return Array.from({ length: last - first + 1 }, (_, index) => String.fromCodePoint(first + index));
}

/** Every font file as [path, content]. */
export function cutFonts() {
  // The nested flatMap calls leave one flat list of promises: the nine Mute names with two endings
  // each give 18.
  const files = fonts.flatMap(({ folder, endings, family, files }) =>
    Object.entries(files).flatMap(([name, face]) =>
      endings.map(async ending => {
        // Mute-Light, for example, comes from noto-sans/300Light/NotoSans_300Light.ttf.
        const font = await readFile(new URL(`${folders[family]}/${face}/${family}_${face}.ttf`, packages));
        return [`${folder}/${name}.${ending}`, await subsetFont(font, characters, { targetFormat: formats[ending] })];
      }),
    ),
  );
  // One file that can't be read or cut rejects the whole list.
  return Promise.all(files);
}
