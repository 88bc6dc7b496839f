/** Texts by key. */
export type LabelGroup = Record<string, string>;

/** Groups of texts by the name of the screen that shows them. */
export type LabelTable = Record<string, LabelGroup>;
