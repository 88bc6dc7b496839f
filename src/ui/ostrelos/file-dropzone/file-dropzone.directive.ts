import {
  Directive,
  ElementRef,
  EventEmitter,
  inject,
  Input,
  NgZone,
  type OnChanges,
  type OnDestroy,
  type OnInit,
  Output,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent, merge } from 'rxjs';
import { matchesType } from './file-type';

/** Takes files that the member drops on its element or, when `openFileSelect` is called, picks. */
@Directive({
  selector: '[ostrelFileDropzone]',
  exportAs: 'dropzone',
  standalone: false,
  host: {
    '[class.kvr-c-file-dropzone--droppable]': 'isDragging',
    '(dragenter)': 'isDragging = droppable',
    '(dragleave)': 'dragLeft($event)',
    '(dragend)': 'isDragging = false',
    '(drop)': 'dropped($event)',
  },
})
export class KvrFileDropzoneDirective implements OnInit, OnChanges, OnDestroy {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly picker = Object.assign(document.createElement('input'), { type: 'file', hidden: true });
  private files: File[] = [];
  protected isDragging = false;

  /** Endings and MIME types, separated by commas. */
  @Input() fileTypes = '';
  /** Gives each file its content, as a data URL in its field `result`. */
  @Input() readFiles = false;
  @Input() uploadMultiple = false;
  /** A new file takes the place of the one that is there. */
  @Input() replaceOnDrop = false;
  /** The most files at one time. */
  @Input() fileUploadLimit?: number;
  /** The most files in all. */
  @Input() maxUploadLimit?: number;

  /** All files, after each selection and removal. */
  @Output() readonly fileSelected = new EventEmitter<File[]>();
  @Output() readonly filesCleared = new EventEmitter<true>();
  @Output() readonly overFileUploadLimitEvent = new EventEmitter<void>();
  @Output() readonly overMaxUploadLimitEvent = new EventEmitter<void>();

  constructor() {
    this.picker.addEventListener('change', event => this.upload(event));
    // Without this, a browser opens a file that is dropped beside the zone, and leaves the app.
    const drags = merge(fromEvent(window, 'dragover'), fromEvent(window, 'drop')).pipe(takeUntilDestroyed());
    inject(NgZone).runOutsideAngular(() => drags.subscribe(event => event.preventDefault()));
  }

  ngOnInit(): void {
    this.element.parentElement?.append(this.picker);
  }

  ngOnChanges(): void {
    if (this.uploadMultiple && this.replaceOnDrop) {
      throw new Error('[file-dropzone] `uploadMultiple` and `replaceOnDrop` should not be true at the same time.');
    }
    this.picker.multiple = this.uploadMultiple;
    this.picker.accept = this.fileTypes;
  }

  ngOnDestroy(): void {
    this.picker.remove();
  }

  get droppable(): boolean {
    return this.uploadMultiple || this.replaceOnDrop || !this.files.length;
  }

  openFileSelect(): void {
    // With an unchanged value, picking the same file again would fire no `change` event.
    this.picker.value = '';
    this.picker.click();
  }

  upload(event: Event): void {
    const { files } = event instanceof DragEvent ? (event.dataTransfer ?? { files: [] }) : (event.target as HTMLInputElement);
    const chosen = [...(files ?? [])].slice(0, this.uploadMultiple ? undefined : 1);
    if (this.uploadMultiple) {
      const all = this.files.length + chosen.length;
      if (chosen.length > (this.fileUploadLimit ?? Infinity)) return this.overFileUploadLimitEvent.emit();
      if (all > (this.maxUploadLimit ?? Infinity)) return this.overMaxUploadLimitEvent.emit();
    }
    const entries = this.fileTypes.split(',').flatMap(entry => entry.trim() || []);
    const accepted = chosen.filter(file => this.droppable && matchesType(file, entries));
    if (this.readFiles) Promise.allSettled(accepted.map(read)).then(results => this.add(results.flatMap(readable)));
    else this.add(accepted);
  }

  detach(index: number): void {
    this.files.splice(index, 1);
    this.fileSelected.emit([...this.files]);
  }

  clearFiles(): void {
    this.files = [];
    this.filesCleared.emit(true);
  }

  protected dragLeft({ relatedTarget }: DragEvent): void {
    // `dragleave` also fires when the pointer moves on to an element inside the zone.
    if (!this.element.contains(relatedTarget as Node | null)) this.isDragging = false;
  }

  protected dropped(event: DragEvent): void {
    event.preventDefault();
    this.isDragging = false;
    if (this.droppable) this.upload(event);
  }

  private add(files: File[]): void {
    this.files = [...(this.replaceOnDrop && files.length ? [] : this.files), ...files];
    this.fileSelected.emit([...this.files]);
  }
}

function read(file: File): Promise<File> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(Object.assign(file, { result: reader.result }));
    reader.onerror = reject;
    reader.readAsDataURL(file);
  });
}

const readable = (result: PromiseSettledResult<File>): File[] => (result.status === 'fulfilled' ? [result.value] : []);
