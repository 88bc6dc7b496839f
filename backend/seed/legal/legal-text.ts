export interface LegalText {
  intro: string;
  /** Heading of the table of contents. */
  contents: string;
  /** Paragraphs are numbered through; "{2.1}" in one leads to another. */
  chapters: { title: string; paragraphs: string[] }[];
}

export type LegalTexts = Record<'terms-of-use' | 'privacy-policy', LegalText>;

// The app scrolls to the element whose id a "goto" names.
const goTo = (id: string | number, text: string) => `<a goto="${id}">${text}</a>`;

/** Without a heading of its own: the app's page has the document's name. */
export function toHtml({ intro, contents, chapters }: LegalText): string {
  const list = chapters.map((chapter, index) => `<li>${goTo(index + 1, chapter.title)}</li>`).join('');
  const texts = chapters.map(({ title, paragraphs }, index) => {
    const numbered = paragraphs.map((text, position) => {
      const id = `${index + 1}.${position + 1}`;
      return `<p id="${id}">${id} ${text.replace(/\{([\d.]+)\}/g, (_, other) => goTo(other, other))}</p>`;
    });
    return `<h2 id="${index + 1}">${index + 1}. ${title}</h2>${numbered.join('')}`;
  });
  return `<p>${intro}</p><h2>${contents}</h2><ol>${list}</ol>${texts.join('')}`;
}
