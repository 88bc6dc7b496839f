import { Mark, mergeAttributes, Node, type AnyExtension } from '@tiptap/core';
import { Document } from '@tiptap/extension-document';
import { HardBreak } from '@tiptap/extension-hard-break';
import { Heading } from '@tiptap/extension-heading';
import { BulletList } from '@tiptap/extension-list/bullet-list';
import { ListItem } from '@tiptap/extension-list/item';
import { OrderedList } from '@tiptap/extension-list/ordered-list';
import { Paragraph } from '@tiptap/extension-paragraph';
import { Text } from '@tiptap/extension-text';
import { TextAlign } from '@tiptap/extension-text-align';
import { Placeholder } from '@tiptap/extensions/placeholder';
import { Selection } from '@tiptap/extensions/selection';
import { UndoRedo } from '@tiptap/extensions/undo-redo';
import { MODEL_TYPOGRAPHY_MAP, TYPOGRAPHY_MODEL_MAP, typographyClass, typographyOf } from './typography';

type Markup = Record<string, string>;

/** The attributes of an element, without the typography class and the one style that the editor keeps separately. */
function markupOf(element: HTMLElement, ownStyle: 'color' | 'text-align'): Markup {
  const rest = element.cloneNode() as HTMLElement;
  const typography = typographyOf(element);
  if (typography) rest.classList.remove(typographyClass(typography));
  rest.style.removeProperty(ownStyle);
  const named = [...rest.attributes].filter(({ name, value }) => value || !['class', 'style'].includes(name));
  return Object.fromEntries(named.map(({ name, value }) => [name, value]));
}

const markup = (parseHTML: (element: HTMLElement) => Markup) => ({
  default: {},
  parseHTML,
  renderHTML: ({ markup }: { markup?: Markup }) => markup ?? {},
});

/** Adds the type of text to a block, which is written as a class. An unknown type is kept. */
const typed = <T extends Node>(node: T): T =>
  node.extend({
    addAttributes() {
      return {
        ...this.parent?.(),
        typography: {
          default: null,
          parseHTML: (element: HTMLElement) => {
            const name = typographyOf(element);
            return name && !(name in TYPOGRAPHY_MODEL_MAP) ? name : null;
          },
          rendered: false,
        },
        markup: markup(element => (typographyOf(element) ? markupOf(element, 'text-align') : {})),
      };
    },
    renderHTML(props) {
      const [tag, attributes, content] = this.parent?.(props) as [string, Markup, 0];
      const { type, attrs } = props.node;
      const model = `${type.name}${(attrs['level'] as number | undefined) ?? ''}`;
      const name = (attrs['typography'] as string | null) ?? MODEL_TYPOGRAPHY_MAP[model] ?? model;
      return [tag, mergeAttributes(attributes, { class: typographyClass(name) }), content];
    },
  }) as T;

/** Reads an element as the block that its typography class stands for, or else its tag. */
const readAs = (attributesOf: (model: string) => object | false) => ({
  parseHTML: () => [
    {
      tag: 'h1, h2, h3, h4, h5, h6, p, span, blockquote',
      priority: 1000,
      getAttrs: (element: HTMLElement) => {
        const model = TYPOGRAPHY_MODEL_MAP[typographyOf(element) ?? ''] ?? TYPOGRAPHY_MODEL_MAP[element.localName];
        return model ? attributesOf(model) : false;
      },
    },
  ],
});

const Quote = Node.create({
  name: 'blockquote',
  group: 'block',
  content: 'block+',
  parseHTML: () => [{ tag: 'blockquote' }],
  renderHTML: ({ HTMLAttributes }) => ['blockquote', HTMLAttributes, 0],
});

const FontColor = Mark.create({
  name: 'fontColor',
  addAttributes: () => ({
    color: {
      parseHTML: (element: HTMLElement) => element.style.color,
      renderHTML: ({ color }: { color: string }) => ({ style: `color: ${color}` }),
    },
  }),
  parseHTML: () => [{ tag: 'span', consuming: false, getAttrs: ({ style }) => (style.color ? null : false) }],
  renderHTML: ({ HTMLAttributes }) => ['span', HTMLAttributes, 0],
});

const Link = Mark.create<{ addTargetToExternalLinks: boolean }>({
  name: 'link',
  inclusive: false,
  addAttributes: () => ({
    href: { default: '' },
    markup: markup(element => {
      const { href: _address, target: _target, rel: _relation, ...rest } = markupOf(element, 'color');
      return rest;
    }),
  }),
  parseHTML: () => [{ tag: 'a[href]' }],
  renderHTML({ mark, HTMLAttributes }) {
    const leaves = this.options.addTargetToExternalLinks && /^(https?:)?\/\//i.test(mark.attrs['href'] as string);
    return ['a', { ...(leaves && { target: '_blank', rel: 'noopener' }), ...HTMLAttributes }, 0];
  },
});

/** Formats that the toolbar does not offer, such as bold. */
const Format = Mark.create({
  name: 'format',
  // Several of these marks can apply to the same text.
  excludes: '',
  addAttributes: () => ({
    tag: { parseHTML: (element: HTMLElement) => element.localName, rendered: false },
    markup: markup(element => markupOf(element, 'color')),
  }),
  parseHTML: () => [
    { tag: 'b, strong, i, em, u, s, del, small, sub, sup, mark, code' },
    { tag: 'span', getAttrs: element => (Object.keys(markupOf(element, 'color')).length ? null : false) },
  ],
  renderHTML: ({ mark, HTMLAttributes }) => [mark.attrs['tag'] as string, HTMLAttributes, 0],
});

/** Elements that the editor can't change, such as a picture or a table, are kept as they are. */
const kept = (name: string, tag: string, inline: boolean) =>
  Node.create({
    name,
    group: inline ? 'inline' : 'block',
    inline,
    atom: true,
    addAttributes: () => ({ html: { parseHTML: (element: HTMLElement) => element.outerHTML, rendered: false } }),
    parseHTML: () => [{ tag }],
    renderHTML: ({ node }) => {
      const place = document.createElement('template');
      place.innerHTML = node.attrs['html'] as string;
      return place.content.firstElementChild!;
    },
  });

/** Everything that a text can hold, with the commands of the tools. */
export const extensions = (link: { addTargetToExternalLinks: boolean }): AnyExtension[] => [
  Document,
  Text,
  typed(Paragraph).extend(readAs(model => (model === 'paragraph' ? {} : false))),
  typed(Heading).extend(readAs(model => (model === 'paragraph' ? false : { level: Number(model.slice(-1)) }))),
  typed(Quote),
  typed(ListItem),
  BulletList,
  OrderedList,
  HardBreak,
  Link.configure(link),
  FontColor,
  Format,
  kept('keptBlock', 'table, figure, hr, pre, dl', false),
  kept('keptInline', 'img, svg, video, audio', true),
  TextAlign.configure({ types: ['paragraph', 'heading'] }),
  UndoRedo,
  Selection,
  Placeholder.configure({ placeholder: 'Write here. Select text to format it.' }),
];
