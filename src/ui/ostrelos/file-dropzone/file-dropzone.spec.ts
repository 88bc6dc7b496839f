/*
 * Checks the size texts, the matching of file types, the bare directive and the finished
 * component. Files reach the code as real `DragEvent`s built by `send`, so the directive's own
 * listeners do the work. Each of the two groups has a `draw` that renders a zone and logs what it
 * emits, and the tests compare that log or the rendered text.
 */
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';
import { type KvrFileDropzoneComponent, KvrFileUploadStatus } from './file-dropzone.component';
import { formatFileSize } from './file-size';
import { matchesType } from './file-type';

const setup = { imports: [OstrelOSModule.forRoot()] };
/**
 * The content is five bytes long, which gives the size `5.0B` in the tests below.
 */
const pdf = (name: string) => new File(['12345'], name, { type: 'application/pdf' });

function send(target: Element, files: File[], type = 'drop'): DragEvent {
  const dataTransfer = new DataTransfer();
  files.forEach(file => dataTransfer.items.add(file));
  // It must bubble to reach the listeners on `window`, and be cancelable for `defaultPrevented` to
  // tell whether one of them stopped it.
  const event = new DragEvent(type, { dataTransfer, bubbles: true, cancelable: true });
  target.dispatchEvent(event);
  return event;
}

// The unit is chosen before rounding: 999,999 bytes become 999.999 kB, which is below 1000 and so
// stays in kB, but prints as 1000.0.
it.each([
  [0, '0.0B'],
  [999, '999.0B'],
  [1024, '1.0kB'],
  [1500, '1.5kB'],
  [999_999, '1000.0kB'],
  [1e9, '1.0GB'],
])('%i bytes are %s', (bytes, text) => expect(formatFileSize(bytes)).toBe(text));

it.each([
  ['.pdf, .docx', 'report.PDF', 'application/pdf', true],
  ['.pdf, .docx', 'notes.PDF', '', false],
  ['.docx', 'notes.docx', '', true],
  ['image/*', 'a.png', 'image/png', true],
  ['image/*', 'a.txt', 'text/plain', false],
  ['image/svg+xml', 'a.svg', 'image/svg+xml', true],
  ['*.pdf', 'a.pdf', '', true],
  ['*.pdf', 'apdf', 'text/plain', false],
  ['*/*', 'a', '', true],
  ['', 'a', '', true],
])('"%s" accepts %s of type "%s": %s', (entries, name, type, accepted) => {
  // Splitting an empty string would give one empty entry, not an empty list.
  expect(matchesType(new File([], name, { type }), entries ? entries.split(', ') : [])).toBe(accepted);
});

describe('a zone of the screen', () => {
  const draw = (attributes: string) => {
    // Lists of names and limit events share one log, so a single comparison also checks their
    // order.
    const heard: unknown[] = [];
    const page = render(
      `<p ostrelFileDropzone #zone="dropzone" ${attributes} (fileSelected)="heard.push(names($event))"
        (overFileUploadLimitEvent)="heard.push('too many')" (overMaxUploadLimitEvent)="heard.push('enough')"></p>
       <button (click)="zone.detach(1)"></button>`,
      { heard, names: (files: File[]) => files.map(({ name }) => name) },
      setup,
    );
    const zone = page.host.querySelector('p')!;
    // The directive appends its picker to the parent of its element, which puts it inside the
    // host.
    const picker = page.host.querySelector('input')!;
    return { ...page, heard, zone, picker, drop: (...names: string[]) => send(zone, names.map(pdf)) };
  };

  it('takes one file, and no other before that is gone', () => {
    const { drop, heard, zone, show } = draw('');
    send(zone, [], 'dragenter');
    show();
    expect(zone.className).toContain('--droppable');
    // Without `uploadMultiple` a selection is cut to its first file, so `b` is dropped. `c` then
    // finds the zone occupied and causes no event at all.
    drop('a', 'b');
    drop('c');
    send(zone, [], 'dragenter');
    show();
    expect([heard, zone.className]).toEqual([[['a']], '']);
  });

  it('puts a new file in the place of the old one', () => {
    const { drop, heard } = draw('[replaceOnDrop]="true"');
    drop('a');
    drop('b');
    expect(heard).toEqual([['a'], ['b']]);
  });

  it('refuses a whole selection beyond a limit', () => {
    const { drop, heard, picker, host } = draw('[uploadMultiple]="true" [fileUploadLimit]="3" [maxUploadLimit]="4"');
    expect(picker.multiple).toBe(true);
    // Four files exceed the limit of three for one selection. Three are then taken, and two more
    // would make five, above the total of four. Removing index 1 leaves `a` and `c`.
    drop('a', 'b', 'c', 'd');
    drop('a', 'b', 'c');
    drop('d', 'e');
    host.querySelector('button')!.click();
    expect(heard).toEqual(['too many', ['a', 'b', 'c'], 'enough', ['a', 'c']]);
  });

  it('reads files before it tells of them', async () => {
    const told = vi.fn();
    const { host } = render('<p ostrelFileDropzone [readFiles]="true" (fileSelected)="told($event)"></p>', { told }, setup);
    send(host.querySelector('p')!, [pdf('a')]);
    // Reading is asynchronous, so nothing may have been emitted right after the drop.
    expect(told).not.toHaveBeenCalled();
    await expect
      .poll(() => told.mock.calls)
      .toEqual([[[expect.objectContaining({ result: 'data:application/pdf;base64,MTIzNDU=' })]]]);
  });

  it('keeps the browser from opening a file that misses it, and takes its picker along', () => {
    const { fixture, host } = draw('');
    expect(send(document.body, [pdf('a')]).defaultPrevented).toBe(true);
    // The picker was added by hand and the listeners sit on `window`, so both would outlive the
    // zone if the directive didn't remove them.
    fixture.destroy();
    expect(host.querySelector('input')).toBeNull();
    expect(send(document.body, []).defaultPrevented).toBe(false);
  });

  it('can not both collect and replace', () => {
    // The directive throws while its inputs are first set, so rendering alone is enough.
    expect(() => draw('[uploadMultiple]="true" [replaceOnDrop]="true"')).toThrow('should not be true at the same time');
  });
});

describe('the finished zone', () => {
  const draw = <S extends object>(attributes = '', scope = {} as S) => {
    const results: unknown[] = [];
    const page = render(
      `<ostrel-file-dropzone #zone ${attributes} (filesSelected)="results.push($event)" (multiFileDeleted)="zone.removeResult($event)" />`,
      { results, ...scope },
      setup,
    );
    const find = (part: string) => page.host.querySelector<HTMLElement>(`.kvr-c-file-dropzone${part}`);
    const zone = find('')!;
    const component = page.fixture.debugElement.children[0].componentInstance as KvrFileDropzoneComponent;
    // Renders pending changes first, then evens out the white space. `find` doesn't render, so
    // call `show` or `text` before it when the state has changed.
    const text = (part: string) => {
      page.show();
      return find(part)?.textContent!.trim().replace(/\s+/g, ' ');
    };
    return { ...page, results, find, text, zone, component, drop: (...names: string[]) => send(zone, names.map(pdf)) };
  };

  it('goes with one file through the states that the screen tells', () => {
    const { component, drop, text, zone, results, find, host } = draw('helperText="PDF only"');
    // Replacing `click` keeps a real file dialog from opening and lets the test count the
    // attempts.
    const picked = vi.spyOn(host.querySelector('input')!, 'click').mockReturnValue();
    zone.click();
    expect([text('__container'), text('__helper-text')]).toEqual(['Drag and drop to upload a file', 'PDF only']);
    drop('a.pdf');
    expect([text('--staged'), results]).toEqual(['a.pdf5.0B', [[expect.objectContaining({ size: '5.0B', type: 'pdf' })]]]);
    // A file is held and can't be replaced, so this click opens nothing. The two counted clicks
    // are the first one on the empty zone and the one on the button after the failure.
    zone.click();
    component.setUploading(0);
    component.setUploading(40);
    expect(text('__helper-text--uploading')).toBe('Uploading file: a.pdf.');
    component.setUploadSuccess('Thank you');
    expect(text('__helper-text--success')).toContain('Thank you');
    component.setUploadFailure('Lost');
    expect([text('__helper-text--failure'), results.at(-1)]).toEqual([expect.stringContaining('Lost'), []]);
    find('__button')!.click();
    component.clearAllFiles();
    expect([text('__helper-text'), picked.mock.calls.length]).toEqual(['PDF only', 2]);
  });

  it('lists several files, whose progress moves up with them', () => {
    const { component, drop, text, host, find, show } = draw(
      `[uploadMultiple]="true" [maxUploadLimit]="3" [multiFileTypeMap]="{ pdf: 'Document' }"`,
    );
    drop('a', 'b', 'c');
    component.updateMultiFileProgress(2, 70);
    component.updateMultiFileStatus(2, KvrFileUploadStatus.FAILED, 'Lost');
    const rows = () => [...host.querySelectorAll('.kvr-c-file-dropzone__multi-file__files__individual')];
    show();
    expect(rows()[2].textContent).toMatch(/c.*DOCUMENT.*5\.0B.*Lost/s);
    // Removes `b`, so `c` moves from index 2 to 1 with its 70 percent and failed status, but
    // without its message.
    host.querySelectorAll<HTMLElement>('[uiPressable]')[1].click();
    expect(component.multiFileProgress).toEqual([
      { completion: 0, status: KvrFileUploadStatus.UPLOADING },
      { completion: 70, status: KvrFileUploadStatus.FAILED },
    ]);
    // Two held files and two new ones exceed the limit of three, so neither is added and the rows
    // stay.
    drop('d', 'e');
    expect([text('__helper-text--failure'), rows().length]).toEqual([component.overMaxUploadLimitError, 2]);
    component.setUploadSuccess('');
    expect([text('__container'), find('__helper-text')]).toEqual(['You have successfully uploaded 2 files!', null]);
  });

  it.each(['[replaceOnDrop]="true"', '[uploadMultiple]="true"'])('takes no notice of a file that it refuses: %s', attributes => {
    const { component, drop, text, results, zone } = draw(`fileTypes=".pdf" ${attributes}`);
    drop('a.pdf');
    component.setUploadSuccess('Thank you');
    // The refused file leaves the directive's list as it was. The component recognises the same
    // files and neither emits again nor leaves the success state.
    send(zone, [new File([], 'b.png', { type: 'image/png' })]);
    expect([text('--success'), text('__helper-text--success'), results.length, component.numberOfFiles]).toEqual([
      expect.any(String),
      expect.stringContaining('Thank you'),
      1,
      1,
    ]);
  });

  it('can take several files from now on, while it holds one', () => {
    const { component, drop, text, show } = draw('[uploadMultiple]="several"', { several: false });
    drop('a.pdf');
    show({ several: true });
    expect(text('__container')).toContain('a.pdf');
    drop('b.pdf');
    expect([text('__container'), component.numberOfFiles]).toEqual([expect.stringContaining('2 Files:'), 2]);
  });

  it('says that a first selection was too large', () => {
    const { drop, text } = draw('[uploadMultiple]="true" [fileUploadLimit]="1"');
    // Nothing is held yet, so the zone enters the failure state and shows that state's message
    // along with the error.
    drop('a', 'b');
    expect([text('__container'), text('__helper-text--failure')]).toEqual([
      'Drag and drop a file to try again',
      'You have exceeded the number of files you can upload at one time',
    ]);
  });
});
