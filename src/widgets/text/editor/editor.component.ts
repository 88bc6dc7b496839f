import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  ElementRef,
  inject,
  Input,
  ViewChild,
  ViewEncapsulation,
  type OnChanges,
  type OnDestroy,
} from '@angular/core';
import { autoUpdate, computePosition, flip, offset, shift } from '@floating-ui/dom';
import { Editor, posToDOMRect } from '@tiptap/core';
import { SolvanceIconModule } from 'ostrelos-ui-components/experimental-solvance';
import { sanitizeHtml } from 'trdx-ostrelos-ui-widget-core';
import { extensions } from './extensions';
import { fromEditor, toEditor } from './html';
import { EDITOR_BASE_CONFIG, setLink, toolsOf, type Choice, type Tool } from './tools';

/** A text to be edited in its place on the page, with tools that float over what is selected. */
@Component({
  selector: 'ostrel-text-editor',
  imports: [SolvanceIconModule],
  templateUrl: './editor.component.html',
  styleUrl: './editor.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    class: 'ostrel-text-editor',
    '(focusin)': 'focused = true; showTools()',
    '(focusout)': 'left($event)',
    '(document:mouseup)': 'selecting = false; showTools()',
  },
})
export class TextEditorComponent implements OnChanges, OnDestroy {
  private readonly changeDetector = inject(ChangeDetectorRef);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** HTML. */
  @Input() text = '';
  /** Called with the whole text after each change. */
  @Input({ required: true }) edited!: (text: string) => void;

  @ViewChild('toolbar', { static: true }) private readonly toolbar!: ElementRef<HTMLElement>;
  @ViewChild('address') private set address(field: ElementRef<HTMLElement> | undefined) {
    field?.nativeElement.focus();
  }

  protected focused = false;
  protected selecting = false;
  private known = '';
  private stopPlacing?: () => void;
  private readonly selection = {
    contextElement: this.element,
    getBoundingClientRect: () => {
      const { from, to } = this.editor.state.selection;
      return posToDOMRect(this.editor.view, from, to);
    },
  };

  protected readonly editor = new Editor({
    element: this.element,
    extensions: extensions(EDITOR_BASE_CONFIG.link),
    injectCSS: false,
    editorProps: {
      attributes: { 'aria-label': 'Text', role: 'textbox', 'aria-multiline': 'true' },
      transformPastedHTML: html => sanitizeHtml(html),
      handleDOMEvents: { mousedown: (_, event) => this.pressed(event) },
    },
    onUpdate: ({ editor }) => {
      this.known = editor.isEmpty ? '' : fromEditor(editor.getHTML());
      this.edited(this.known);
    },
    onTransaction: () => {
      this.showTools();
      this.changeDetector.markForCheck();
    },
  });
  protected readonly items = EDITOR_BASE_CONFIG.toolbar.items;
  protected readonly tools = toolsOf(this.editor);
  /** The name of the tool whose choices are shown. */
  protected open?: string;

  ngOnChanges(): void {
    if (this.text === this.known) return;
    this.known = this.text;
    // Left out of the history, so that undoing stops at the text that the editor was given.
    this.editor.chain().setMeta('addToHistory', false).setContent(toEditor(this.text), { emitUpdate: false }).run();
  }

  ngOnDestroy(): void {
    this.stopPlacing?.();
    this.editor.destroy();
  }

  protected use(name: string): void {
    const { press } = this.tools[name];
    const open = press || this.open === name ? undefined : name;
    // Closing first gives the focus back to the text: it would be lost with the address field.
    if (this.open === 'link') this.close();
    press?.();
    this.open = open;
  }

  protected choose(choice: Choice): void {
    this.close();
    choice.choose();
  }

  protected link(address: string): void {
    this.close();
    setLink(this.editor, address);
  }

  /** The text on the button of a tool that has no icon. */
  protected chosen({ label, choices }: Tool): string {
    return choices?.find(choice => choice.active())?.label ?? label;
  }

  protected keepSelection(event: Event): void {
    if (!(event.target instanceof HTMLInputElement)) event.preventDefault();
  }

  protected close(): void {
    // The focus goes back to the text first: the toolbar closes when neither the text nor a tool has it.
    this.editor.view.focus();
    this.open = undefined;
  }

  protected get linked(): string {
    return (this.editor.getAttributes('link')['href'] as string | undefined) ?? '';
  }

  protected left({ relatedTarget }: FocusEvent): void {
    this.focused = this.element.contains(relatedTarget as Node | null);
    this.showTools();
  }

  /** Shows the toolbar while a text is selected, but not during the selecting, when it would be in the way of the pointer. */
  protected showTools(): void {
    const { from, to } = this.editor.state.selection;
    const wanted = this.focused && !this.selecting && this.editor.state.doc.textBetween(from, to) !== '';
    this.stopPlacing?.();
    this.stopPlacing = undefined;
    this.toolbar.nativeElement.togglePopover(wanted);
    if (wanted) this.stopPlacing = autoUpdate(this.selection, this.toolbar.nativeElement, () => void this.place());
    else this.open = undefined;
  }

  /** Shift and a click open the panel of the block and must not select any text. */
  private pressed(event: MouseEvent): boolean {
    this.selecting = !event.shiftKey;
    if (!event.shiftKey) return false;
    event.preventDefault();
    this.editor.commands.blur();
    return true;
  }

  private async place(): Promise<void> {
    const toolbar = this.toolbar.nativeElement;
    const { x, y, placement } = await computePosition(this.selection, toolbar, {
      strategy: 'fixed',
      placement: 'top',
      middleware: [offset(8), flip(), shift({ padding: 8 })],
    });
    Object.assign(toolbar.style, { left: `${x}px`, top: `${y}px` });
    toolbar.dataset['side'] = placement;
  }
}
