/*
 * Shows a drop zone in one of five states and tracks the chosen files with the progress of each.
 * The directive owns the actual list of files; `handlePreview` takes each new list from it, and
 * `tell` stores the described files and passes them to the screen. The screen reports back through
 * methods such as `setUploading` and `setUploadSuccess`, which change state and text together in
 * `enter`. `results` and `multiFileProgress` run parallel by index, so both must change when a
 * file comes or goes.
 */
import { ChangeDetectorRef, Component, EventEmitter, inject, Input, Output, ViewChild, ViewEncapsulation } from '@angular/core';
import mime from 'mime';
import { KvrFileDropzoneDirective } from './file-dropzone.directive';
import { formatFileSize } from './file-size';

/** The order matters: these states are the indexes of `uploadMessages` and `uploadIcons`. */
export enum KvrUploadState {
  Empty,
  UploadStaged,
  Uploading,
  UploadSuccess,
  UploadFailure,
}

/**
 * The status of one file among several. It is separate from the state of the zone: a file can be
 * `FAILED` while the zone stays in `Uploading`.
 */
export enum KvrFileUploadStatus {
  UPLOADING = 'Uploading',
  SUCCESS = 'Success',
  FAILED = 'Failed',
}

export interface KvrUploadFile {
  /**
   * The same object that the directive holds, as `handlePreview` compares files by identity.
   */
  file: File;
  name: string;
  size: string;
  /** Empty for an unknown type. */
  type: string;
}

/** How far the upload of one file is. */
export interface KvrUploadProgress {
  /** In percent. */
  completion: number;
  status: KvrFileUploadStatus;
  message?: string;
}

const stateClasses = ['', '--staged', '--uploading', '--success', '--failure'];

/**
 * An area for files to upload, with its states, texts and progress. The screen does the upload, and reports its progress here.
 */
@Component({
  selector: 'ostrel-file-dropzone',
  standalone: false,
  templateUrl: './file-dropzone.component.html',
  styleUrl: './file-dropzone.component.scss',
  encapsulation: ViewEncapsulation.None,
})
export class KvrFileDropzoneComponent {
  private readonly changes = inject(ChangeDetectorRef);
  /**
   * Being static, it is there before the first change detection, so it must not move into a
   * conditional block of the template.
   */
  @ViewChild(KvrFileDropzoneDirective, { static: true }) private readonly dropzone!: KvrFileDropzoneDirective;

  protected readonly State = KvrUploadState;
  protected readonly Status = KvrFileUploadStatus;
  uploadState = KvrUploadState.Empty;
  uploadProgress = 0;
  results: KvrUploadFile[] = [];
  multiFileProgress: KvrUploadProgress[] = [];
  /** Shown instead of `helperText`. */
  protected altStateHelperText = '';
  /**
   * True when a selection was refused while earlier files are still held.
   */
  protected isOverLimit = false;

  @Input() uploadIcons = ['file_upload', 'file_upload', 'file_upload', 'check_circle', 'file_upload'];
  @Input() uploadMessages = [
    'Drag and drop to upload a file',
    '',
    '',
    'You have successfully uploaded a file!',
    'Drag and drop a file to try again',
  ];
  @Input() uploadIconSize = 'xxlg';
  @Input() uploadMultiple = false;
  @Input() replaceOnDrop = false;
  @Input() overFileUploadLimitError = 'You have exceeded the number of files you can upload at one time';
  @Input() overMaxUploadLimitError = 'You have exceeded the number of files you can upload this session';
  /** After the upload of several files their number stands in place of their list. */
  @Input() multiFileSuccessSplash = true;
  /** In pixels. */
  @Input() dropzoneHeight: number | string = '268';
  @Input() fileTypes: string | string[] = '';
  @Input() helperText?: string;
  /**
   * Limits a single selection, whereas `maxUploadLimit` counts the files already held as well. The
   * directive checks both only with `uploadMultiple`.
   */
  @Input() fileUploadLimit?: number;
  @Input() maxUploadLimit?: number;
  /** The names of types, by MIME type or by ending. */
  @Input() multiFileTypeMap?: Record<string, string>;

  @Output() readonly filesSelected = new EventEmitter<KvrUploadFile[]>();
  /** The index of a file that the member wants to remove. The screen then calls `removeResult`. */
  @Output() readonly multiFileDeleted = new EventEmitter<number>();

  get numberOfFiles(): number {
    return this.results.length;
  }

  protected get stateClass(): string {
    return stateClasses[this.uploadState];
  }

  protected get acceptedTypes(): string {
    return Array.isArray(this.fileTypes) ? this.fileTypes.join(', ') : this.fileTypes;
  }

  protected get uploadMessage(): string {
    return this.uploadMessages[this.uploadState] ?? '';
  }

  protected get uploadIcon(): string {
    return this.uploadIcons[this.uploadState];
  }

  setUploading(progress: number): void {
    // The names are collected while the progress is still 0; later calls keep that text.
    // `setUploadFailure` resets the progress, so the next attempt names its own files.
    if (!this.uploadProgress) {
      this.altStateHelperText = `Uploading file: ${this.results.map(({ name }) => name).join(', ')}.`;
    }
    this.uploadProgress = progress;
    this.enter(KvrUploadState.Uploading);
  }

  setUploadSuccess(message: string): void {
    this.isOverLimit = false;
    this.enter(KvrUploadState.UploadSuccess, message);
  }

  setUploadFailure(message: string): void {
    // Clearing comes before `enter`, so the zone ends in the failure state even though the list
    // has just become empty.
    this.dropzone.clearFiles();
    this.uploadProgress = 0;
    this.enter(KvrUploadState.UploadFailure, message);
  }

  clearAllFiles(): void {
    this.isOverLimit = false;
    this.dropzone.clearFiles();
    this.enter(KvrUploadState.Empty, '');
  }

  removeResult(index = 0): void {
    // The progress must shrink first: `detach` emits the remaining files at once, and
    // `handlePreview` then matches them to their progress by index. In the other order, the file
    // after the removed one would inherit its progress.
    this.multiFileProgress = this.multiFileProgress.filter((_, other) => other !== index);
    this.dropzone.detach(index);
  }

  setMultiFileStaging(): void {
    this.enter(KvrUploadState.UploadStaged);
  }

  updateMultiFileProgress(index: number, completion: number): void {
    this.changeProgress(index, { completion });
  }

  updateMultiFileStatus(index: number, status: KvrFileUploadStatus, message?: string): void {
    // Without a new message the key is left out, so that merging keeps an earlier message instead
    // of overwriting it with undefined.
    this.changeProgress(index, message ? { status, message } : { status });
  }

  addMultiFileWarning(index: number, message = ''): void {
    this.changeProgress(index, { message });
  }

  protected pick(event: Event): void {
    // During an upload a click goes on to outer handlers and opens nothing. Otherwise it stops
    // here, so that a click on an inner button doesn't open the picker twice.
    if (this.uploadState === KvrUploadState.Uploading) return;
    event.stopPropagation();
    if (this.dropzone.droppable) this.dropzone.openFileSelect();
  }

  protected handlePreview(files: File[]): void {
    // The files are the same as before: none of the new selection was accepted.
    if (files.length === this.results.length && files.every((file, index) => file === this.results[index].file)) return;
    // Completion and status carry over by index, but messages don't. New files beyond the old
    // length start at 0 and `UPLOADING`.
    const before = this.multiFileProgress;
    this.isOverLimit = false;
    this.multiFileProgress = files.map((_, index) => ({
      completion: before[index]?.completion ?? 0,
      status: before[index]?.status ?? KvrFileUploadStatus.UPLOADING,
    }));
    const chosen = this.uploadMultiple ? KvrUploadState.Uploading : KvrUploadState.UploadStaged;
    // The state is set before `tell`, because a listener of `filesSelected` may start the upload
    // at once, and its state must win.
    if (files.length) this.enter(chosen, '');
    else this.enter(KvrUploadState.Empty);
    this.tell(files.map(file => ({ file, name: file.name, size: formatFileSize(file.size), type: this.typeName(file) })));
  }

  protected cleared(): void {
    this.multiFileProgress = [];
    this.tell([]);
  }

  protected overLimit(error: string): void {
    // With files held, the zone keeps its state and only shows the error. With none, the refused
    // selection counts as a failure.
    this.isOverLimit = !!this.numberOfFiles;
    this.enter(this.isOverLimit ? this.uploadState : KvrUploadState.UploadFailure, error);
  }

  /**
   * Leaving out `text` keeps the current one. The mark is needed because the screen calls these
   * methods directly, without an input changing.
   */
  private enter(state: KvrUploadState, text = this.altStateHelperText): void {
    this.uploadState = state;
    this.altStateHelperText = text;
    this.changes.markForCheck();
  }

  private tell(results: KvrUploadFile[]): void {
    this.results = results;
    this.filesSelected.emit(results);
  }

  private changeProgress(index: number, change: Partial<KvrUploadProgress>): void {
    // An index outside the list changes nothing.
    this.multiFileProgress = this.multiFileProgress.map((one, other) => (other === index ? { ...one, ...change } : one));
    this.changes.markForCheck();
  }

  private typeName({ type }: File): string {
    // For `text/plain` the ending is `txt`; the map is asked for the full type first, then for
    // `txt`, and without an entry `txt` itself remains.
    const ending = mime.getExtension(type) ?? '';
    return this.multiFileTypeMap?.[type] ?? this.multiFileTypeMap?.[ending] ?? ending;
  }
}
