import type { ChainedCommands, Command, Editor } from '@tiptap/core';
import { isSafeAddress } from '../../shared/links';

/** The tools over the selected text, "|" for a line between them, and whether links to other sites open a new window. */
export const EDITOR_BASE_CONFIG = {
  toolbar: { items: ['heading', '|', 'bulletedList', 'numberedList', 'alignment', 'undo', 'redo', 'link', 'fontColor'] },
  link: { addTargetToExternalLinks: true },
};

export interface Choice {
  label: string;
  symbol?: string;
  color?: string;
  active(): boolean;
  choose(): void;
}

/** A button of the toolbar. If it has choices, a press shows them; a link has a field for its address instead. */
export interface Tool {
  label: string;
  /** The icon. Without one, the button shows the present choice. */
  symbol?: string;
  choices?: Choice[];
  active?(): boolean;
  disabled?(): boolean;
  press?(): void;
}

/** Written as browsers write colors, so that the color of a stored text is recognized. */
const COLORS = {
  Black: 'rgb(0, 0, 0)',
  Gray: 'rgb(95, 99, 104)',
  Silver: 'rgb(176, 181, 186)',
  White: 'rgb(255, 255, 255)',
  Red: 'rgb(197, 34, 31)',
  Orange: 'rgb(194, 87, 0)',
  Yellow: 'rgb(242, 182, 0)',
  Green: 'rgb(24, 128, 56)',
  Teal: 'rgb(0, 121, 107)',
  Blue: 'rgb(26, 102, 208)',
  Purple: 'rgb(123, 63, 181)',
  Pink: 'rgb(194, 57, 122)',
};

export function toolsOf(editor: Editor): Record<string, Tool> {
  const run = (command: (chain: ChainedCommands) => ChainedCommands) => () => void command(editor.chain().focus()).run();
  // Restores the selection after undo and redo, if any of its text is left. Otherwise the toolbar would close, and the next step
  // would be out of reach.
  const step = (command: (chain: ChainedCommands) => ChainedCommands) => () => {
    const { selection } = editor.state;
    const reselect: Command = ({ tr }) => {
      const rest = selection.map(tr.doc, tr.mapping);
      if (!rest.empty) tr.setSelection(rest);
      return true;
    };
    run(chain => command(chain).command(reselect))();
  };
  const typography = null;
  return {
    heading: {
      label: 'Style',
      choices: [
        {
          label: 'Paragraph',
          active: () => editor.isActive('paragraph'),
          choose: run(chain => chain.setNode('paragraph', { typography })),
        },
        ...[1, 2, 3, 4, 5, 6].map(level => ({
          label: `Heading ${level}`,
          active: () => editor.isActive('heading', { level }),
          choose: run(chain => chain.setNode('heading', { level, typography })),
        })),
      ],
    },
    bulletedList: {
      label: 'Bulleted list',
      symbol: 'list_bulleted',
      active: () => editor.isActive('bulletList'),
      press: run(chain => chain.toggleBulletList()),
    },
    numberedList: {
      label: 'Numbered list',
      symbol: 'list_numbered',
      active: () => editor.isActive('orderedList'),
      press: run(chain => chain.toggleOrderedList()),
    },
    alignment: {
      label: 'Alignment',
      symbol: 'align_left',
      choices: ['left', 'center', 'right', 'justify'].map(side => ({
        label: `Align ${side}`,
        symbol: `align_${side}`,
        active: () => editor.isActive({ textAlign: side }),
        choose: run(chain => chain.toggleTextAlign(side)),
      })),
    },
    undo: { label: 'Undo', symbol: 'undo', disabled: () => !editor.can().undo(), press: step(chain => chain.undo()) },
    redo: { label: 'Redo', symbol: 'redo', disabled: () => !editor.can().redo(), press: step(chain => chain.redo()) },
    link: { label: 'Link', symbol: 'link', active: () => editor.isActive('link') },
    fontColor: {
      label: 'Text color',
      symbol: 'color_text',
      choices: [
        {
          label: 'No color',
          active: () => !editor.isActive('fontColor'),
          choose: run(chain => chain.unsetMark('fontColor')),
        },
        ...Object.entries(COLORS).map(([label, color]) => ({
          label,
          color,
          active: () => editor.isActive('fontColor', { color }),
          choose: run(chain => chain.setMark('fontColor', { color })),
        })),
      ],
    },
  };
}

/** Links the selected text to the typed address, or removes its link if that is empty. */
export function setLink(editor: Editor, typed: string): void {
  const href = addressOf(typed.trim());
  const chain = editor.chain().focus().extendMarkRange('link');
  (href ? chain.setMark('link', { href }) : chain.unsetMark('link')).run();
}

/** "acme.example" means a site, and "ann@acme.example" a mail to Ann. */
export function addressOf(typed: string): string {
  // A word before a colon names a protocol, such as "geo:". With a dot in it, it is a site before its port.
  const isWhole = /^($|[/#]|[a-z][\w+-]*:|[a-z][\w+.-]*:\/\/)/i.test(typed);
  if (isWhole && isSafeAddress(typed)) return typed;
  return `${/^[^/]+@[^/]+$/.test(typed) ? 'mailto:' : 'https://'}${typed}`;
}
