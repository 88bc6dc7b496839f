import { ChangeDetectionStrategy, Component, DestroyRef, inject, Input, type OnInit } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, Validators } from '@angular/forms';
import { catchError, map, of, type Observable } from 'rxjs';
import { areTooLarge, type FeedbackRequest, type MessageReply } from '~/data/support';
import { type Choice, keepDraft } from '~/fields';
import {
  I18nFacadeService,
  MpLoggerService,
  OpenPagesService,
  ToastService,
  type ValueListItem,
  ValueListService,
} from '~/mobile-platform';
import { createFileReader, ErrorCode } from '~/util';

/** A message to the people behind the app, with pictures. Its texts are those of the page around it. */
@Component({
  selector: 'app-message-form',
  standalone: false,
  templateUrl: './message-form.component.html',
  styleUrl: './message-form.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MessageFormComponent implements OnInit {
  private readonly i18n = inject(I18nFacadeService);
  private readonly logger = inject(MpLoggerService).getInstance('MessageFormComponent');
  private readonly pages = inject(OpenPagesService);
  private readonly toasts = inject(ToastService);
  private readonly valueLists = inject(ValueListService);

  /** The kind of message, which names the group of its texts, some of their keys and the list of its categories. */
  @Input({ required: true }) kind!: 'customer-support' | 'feedback';
  @Input() arrange = (categories: ValueListItem[]): ValueListItem[] => categories;
  /** The label above the text. Without one, the placeholder names the field. */
  @Input() label?: string;
  @Input({ required: true }) deliver!: (message: FeedbackRequest) => Promise<MessageReply>;

  protected readonly form = inject(NonNullableFormBuilder).group({
    categoryName: ['', Validators.required],
    message: ['', Validators.required],
    /** Pictures, as data URLs. */
    attachments: [[] as string[]],
  });
  /** Emits undefined when the categories could not be loaded. */
  protected categories$?: Observable<Choice<string>[] | undefined>;
  protected readonly images = toSignal(this.form.controls.attachments.valueChanges, { initialValue: [] });
  private readonly page = this.pages.open(inject(DestroyRef), this.form);

  constructor() {
    keepDraft(this.form, this.page);
  }

  ngOnInit(): void {
    this.loadCategories();
  }

  protected loadCategories(): void {
    this.categories$ = this.valueLists.list$(`${this.kind}-categories`).pipe(
      map(categories => this.arrange(categories).map(({ value }) => ({ text: value, value }))),
      catchError(() => of(undefined)),
    );
  }

  protected attach(input: HTMLInputElement): void {
    for (const file of input.files ?? []) {
      const reader = createFileReader();
      reader.onload = () => this.setImages([...new Set([...this.images(), reader.result as string])]);
      reader.onerror = () => void this.toasts.error(this.text(ErrorCode.somethingWentWrong));
      reader.readAsDataURL(file);
    }
    // Otherwise choosing the same file again would fire no event.
    input.value = '';
  }

  protected remove(image: string): void {
    this.setImages(this.images().filter(each => each !== image));
  }

  private setImages(images: string[]): void {
    this.form.controls.attachments.setValue(images);
    this.form.controls.attachments.markAsDirty();
  }

  protected async send(): Promise<void> {
    if (this.form.invalid || this.page.isSaving) return;
    const message = this.form.getRawValue();
    if (areTooLarge(message.attachments)) {
      void this.toasts.error(this.text('file-size-exceeded'));
      return;
    }
    this.page.isSaving = true;
    const hide = this.pages.cover(this.page);
    try {
      const { status, error } = await this.deliver(message);
      if (!status) throw error;
      // The sent message still stands in the form, but need not be restored as a draft.
      this.form.markAsPristine();
      void this.toasts.success(this.text(`${this.kind}-success-sent`));
    } catch (error) {
      this.logger.error('The message was not sent', error);
      void this.toasts.error(this.text('failed-send-request'));
    } finally {
      this.page.isSaving = false;
      hide();
    }
  }

  private text(key: string): string {
    return this.i18n.get(this.kind, key);
  }
}
