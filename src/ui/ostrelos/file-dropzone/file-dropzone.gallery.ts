/*
 * Puts the drop zone on a page in several states at once. The first zone plays through an upload
 * when a file is chosen, the second collects several files, and the last three are brought into
 * uploading, success and failure by `ngAfterViewInit`. Files arrive through made-up drop events,
 * so they take the same path as those of a member.
 */
import { type AfterViewInit, Component, ElementRef, inject, viewChildren } from '@angular/core';
import { KvrFileDropzoneComponent, KvrFileUploadStatus } from './file-dropzone.component';
import { KvrFileDropzoneModule } from './file-dropzone.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrFileDropzoneModule],
  template: `
    <h1>File drop zone</h1>
    <div style="display: grid; gap: 24px; grid-template-columns: repeat(auto-fill, minmax(280px, 1fr))">
      <ostrel-file-dropzone #one helperText="PDF only" fileTypes=".pdf" (filesSelected)="$event.length ? upload(one) : null" />
      <ostrel-file-dropzone
        #several
        helperText="Up to three at a time, five in all"
        [uploadMultiple]="true"
        [fileUploadLimit]="3"
        [maxUploadLimit]="5"
        [multiFileTypeMap]="{ txt: 'Text' }"
        (multiFileDeleted)="several.removeResult($event)"
      />
      <ostrel-file-dropzone dropzoneHeight="200" />
      <ostrel-file-dropzone dropzoneHeight="200" />
      <ostrel-file-dropzone dropzoneHeight="200" />
    </div>
  `,
})
export default class FileDropzonePage implements AfterViewInit {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly zones = viewChildren(KvrFileDropzoneComponent);

  ngAfterViewInit(): void {
    const [, several, uploading, done, failed] = this.zones();
    // The timer lets the first change detection finish; changing state that it has already checked
    // would raise an error in development mode.
    setTimeout(() => {
      // The event is handled synchronously, so the three progress entries exist when the next
      // lines update them by index.
      this.drop(1, 'Letter.txt', 'Blood count of the second of March.pdf', 'X-ray.png');
      several.updateMultiFileProgress(0, 100);
      several.updateMultiFileStatus(0, KvrFileUploadStatus.SUCCESS);
      several.updateMultiFileProgress(1, 60);
      several.updateMultiFileStatus(2, KvrFileUploadStatus.FAILED, 'The connection was lost.');
      this.drop(2, 'Letter.txt');
      uploading.setUploading(40);
      this.drop(3, 'Letter.txt');
      done.setUploadSuccess('Your doctor can see it now.');
      failed.setUploadFailure('The connection was lost.');
    });
  }

  protected upload(zone: KvrFileDropzoneComponent): void {
    // The steps come after 1000, 1500 and 2000 ms, and the success after 2500 ms.
    for (const percent of [0, 50, 100]) setTimeout(() => zone.setUploading(percent), 1000 + percent * 10);
    setTimeout(() => zone.setUploadSuccess('Uploaded.'), 2500);
  }

  private drop(zone: number, ...names: string[]): void {
    const dataTransfer = new DataTransfer();
    const types: Record<string, string> = { txt: 'text/plain', pdf: 'application/pdf', png: 'image/png' };
    for (const name of names) dataTransfer.items.add(new File([name], name, { type: types[name.slice(-3)] }));
    // The event doesn't bubble, so it must go to the very element of the directive. `zone` counts
    // these elements in page order.
    this.element.querySelectorAll('[ostrelFileDropzone]')[zone].dispatchEvent(new DragEvent('drop', { dataTransfer }));
  }
}
