import { importProvidersFrom } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Editor } from '@tiptap/core';
import { drawPage } from '~/testing/page';
import { OstrelOSModule } from '~/ui/ostrelos';
import { QuarlConfigService } from '~/widget-core';
import { WidgetModule as RepeaterModule } from '../repeater/widget.module';
import { extensions } from './editor/extensions';
import { fromEditor, toEditor } from './editor/html';
import { addressOf } from './editor/tools';
import { WidgetModule } from './widget.module';

describe('the editor', () => {
  it.each([
    [
      'a typography class before the tag',
      '<h2 class="intro brand-typography-h3" id="a">A</h2>',
      '<h3 class="intro brand-typography-h3" id="a">A</h3>',
    ],
    ['the tag where there is no such class', '<h4 class="intro">A</h4>', '<h4 class="brand-typography-h4">A</h4>'],
    ['the older name of a paragraph', '<p class="brand-typography-p-standard">A</p>', '<p class="brand-typography-p">A</p>'],
    ['a block that is none by its tag', '<span class="brand-typography-h1">A</span>', '<h1 class="brand-typography-h1">A</h1>'],
    ['a type that it does not know', '<p class="brand-typography-p-lead">A</p>', '<p class="brand-typography-p-lead">A</p>'],
    [
      'a quotation',
      '<blockquote>A</blockquote>',
      '<blockquote class="brand-typography-blockquote"><p class="brand-typography-p">A</p></blockquote>',
    ],
    [
      'a list',
      '<ul><li>A<ol><li>B</li></ol></li></ul>',
      '<ul><li class="brand-typography-listItem">A<ol><li class="brand-typography-listItem">B</li></ol></li></ul>',
    ],
    [
      'alignment and spacing',
      '<p class="brand-typography-p" style="text-align: center; margin: 4px">A</p>',
      '<p class="brand-typography-p" style="text-align: center; margin: 4px;">A</p>',
    ],
    ['an empty line', '<p>A</p><p>&nbsp;</p>', '<p class="brand-typography-p">A</p><p class="brand-typography-p">&nbsp;</p>'],
    [
      'colors and what has no tool',
      '<p><b>A<i>B</i></b><span style="color: red; font-size: 20px">C</span><br>D</p>',
      '<p class="brand-typography-p"><b>A<i>B</i></b><span style="color: red;"><span style="font-size: 20px;">C</span></span><br>D</p>',
    ],
    [
      'a link to another site',
      '<p><a id="a" href="https://acme.example">A</a></p>',
      '<p class="brand-typography-p"><a target="_blank" rel="noopener" href="https://acme.example" id="a">A</a></p>',
    ],
    [
      'a link within the app',
      '<p><a href="/tasks" target="_blank">A</a></p>',
      '<p class="brand-typography-p"><a href="/tasks">A</a></p>',
    ],
    [
      'pictures and tables',
      '<p>A<img src="data:,"></p><table><tbody><tr><td>B</td></tr></tbody></table>',
      '<p class="brand-typography-p">A<img src="data:,"></p><table><tbody><tr><td>B</td></tr></tbody></table>',
    ],
    [
      'nothing that runs',
      '<p class="brand-typography-p" onclick="alert(1)">A<img src="data:," onerror="alert(1)"></p>',
      '<p class="brand-typography-p">A<img src="data:,"></p>',
    ],
  ])('reads and writes %s', (_, stored, written) => {
    const editor = new Editor({ extensions: extensions({ addTargetToExternalLinks: true }), content: toEditor(stored) });
    const html = fromEditor(editor.getHTML());
    expect(html).toBe(written);
    // The editor reads its own result back without a change.
    editor.commands.setContent(toEditor(html));
    expect(fromEditor(editor.getHTML())).toBe(html);
    editor.destroy();
  });

  it.each([
    ['acme.example/plan', 'https://acme.example/plan'],
    ['HTTP://acme.example', 'HTTP://acme.example'],
    ['ann@acme.example', 'mailto:ann@acme.example'],
    ['/tasks', '/tasks'],
    ['javascript:alert(1)', 'https://javascript:alert(1)'],
    ['geo:48.1,11.5', 'geo:48.1,11.5'],
    ['example.app://tasks', 'example.app://tasks'],
    ['acme.example:8080/plan', 'https://acme.example:8080/plan'],
    ['', ''],
  ])('takes the address %j for %j', (typed, address) => expect(addressOf(typed)).toBe(address));
});

it('pictures in a text shrink to the page, and wide tables scroll', async () => {
  const picture = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" width="5000" height="500"/>')}`;
  const text = `<p><img src='${picture}' width="5000" height="500"></p><table><tbody><tr><td><div style="width: 5000px">A</div></td></tr></tbody></table>`;
  const { host, find } = drawPage({ text: { module: WidgetModule } }, [
    { id: 'block', type: 'text', options: { text }, items: {} },
  ]);
  await expect.poll(() => host.querySelector('img')?.complete).toBe(true);
  const { width, height } = find('img').getBoundingClientRect();
  expect([width, Math.round(width / height)]).toEqual([find('p').offsetWidth, 10]);
  expect(host.scrollWidth).toBe(host.clientWidth);
  const frame = find('table').parentElement!;
  frame.scrollLeft = 100;
  expect(frame.scrollLeft).toBe(100);
});

describe('a text block in edit mode', () => {
  afterEach(() => vi.useRealTimers());

  const text = (text: string) => ({ id: 'block', type: 'text', options: { text }, items: {} });

  /** Draws a page in edit mode, with a listener that stores its changes. */
  async function open(...blocks: object[]) {
    const widgets = { text: { module: WidgetModule }, repeater: { module: RepeaterModule } };
    const page = drawPage(widgets, blocks, { a: 1 }, [importProvidersFrom(OstrelOSModule.forRoot())]);
    page.renderer.configChange.subscribe();
    TestBed.inject(QuarlConfigService).editMode = true;
    await expect.poll(() => page.host.querySelector('quarl-slot-editor [contenteditable]')).not.toBeNull();
    return page;
  }

  async function edit() {
    const block = text('<p>One</p>');
    const page = await open(block);
    const { editor } = page.find<HTMLElement & { editor: Editor }>('[contenteditable]');
    vi.useFakeTimers();
    return { ...page, block, editor };
  }

  it('hands over once the designer pauses, and leaves the editor as it is', async () => {
    const { block, editor, show } = await edit();
    const before = block.options;
    editor.commands.insertContentAt(4, ' two');
    vi.advanceTimersByTime(200);
    editor.commands.insertContentAt(8, ' three');
    vi.advanceTimersByTime(249);
    // The edit is in the block's options already, but the page has not been told yet.
    expect(block.options).toBe(before);
    expect(before.text).toBe('<p class="brand-typography-p">One two three</p>');
    const { doc } = editor.state;
    vi.advanceTimersByTime(1);
    show();
    expect(block.options).not.toBe(before);
    expect(block.options).toEqual(before);
    expect(editor.state.doc).toBe(doc);
  });

  it('cannot be edited where a block repeats it, since nobody would store that', async () => {
    const list = { id: 'list', type: 'repeater', options: { dataSource: '[1]', content: [text('Repeated')] }, items: {} };
    const { host } = await open(list, text('Own'));
    await expect.poll(() => host.querySelector('.repeater-widget')?.textContent).toContain('Repeated');
    expect([...host.querySelectorAll('[contenteditable]')].map(({ textContent }) => textContent)).toEqual(['Own']);
  });

  it('hands over at once when it goes', async () => {
    const { block, editor, fixture } = await edit();
    const before = block.options;
    editor.commands.clearContent(true);
    fixture.destroy();
    expect(block.options).not.toBe(before);
    expect(block.options).toEqual({ text: '' });
  });
});
