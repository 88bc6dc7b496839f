import { ChangeDetectionStrategy, ChangeDetectorRef, Component, inject, signal } from '@angular/core';
import { NonNullableFormBuilder, Validators } from '@angular/forms';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import {
  convertB64toBlob,
  convertB64ToImageUri,
  familyMemberImagePath,
  FamilyMembersFacadeService,
  generateImageName,
  toMemberForm,
  type ChosenPhoto,
  type FamilyMember,
} from '~/data/family-members';
import { Camera, HardwareBack } from '~/device';
import { fillPristine, openRecordForm, type Choice } from '~/fields';
import { I18nFacadeService, LoaderService, ToastService, ValueListName, ValueListService } from '~/mobile-platform';
import { ModalDialogButtonAction, ModalDialogService } from '~/shared';
import { formatISO } from 'date-fns';
import { BehaviorSubject, catchError, EMPTY, map, switchMap, type Observable } from 'rxjs';
import { placeholderPicture } from '../placeholder';

/** The highest priority among the handlers of the phone's back button. */
const first = 9999;
// A name of blanks only would be sent empty.
const name = [Validators.required, Validators.pattern(/\S/)];

/** Adds a person whom the member looks after, or changes one. */
@Component({
  selector: 'app-add-edit-family-member',
  standalone: false,
  templateUrl: './add-edit-family-member.component.html',
  styleUrl: './add-edit-family-member.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddEditFamilyMemberComponent {
  private readonly family = inject(FamilyMembersFacadeService);
  private readonly i18n = inject(I18nFacadeService);
  private readonly toasts = inject(ToastService);
  private readonly loader = inject(LoaderService);
  private readonly dialogs = inject(ModalDialogService);
  private readonly camera = inject(Camera);
  private readonly hardwareBack = inject(HardwareBack);
  private readonly outlet = inject(IonRouterOutlet);
  private readonly view = inject(ChangeDetectorRef);
  private readonly valueLists = inject(ValueListService);

  protected readonly form = inject(NonNullableFormBuilder).group({
    firstName: ['', name],
    lastName: ['', name],
    relationship: ['', Validators.required],
    gender: [''],
    dob: ['', Validators.required],
    /** A photo that was just chosen; null while the stored one stays. */
    photo: [null as (ChosenPhoto & { preview: string }) | 'removed' | null],
  });
  protected readonly today = formatISO(new Date());
  private readonly askAgain$ = new BehaviorSubject<void>(undefined);
  protected readonly hasNoChoices = signal(false);
  protected readonly relationships$ = this.choices$(ValueListName.relationship);
  protected readonly genders$ = this.choices$(ValueListName.gender);

  private storedPhoto?: string;
  protected readonly record = openRecordForm(this.form, {
    feature: 'family-members',
    stored$: id => this.family.familyMemberWithId$(id),
    load: id => this.family.loadFamilyMember(id),
    hasFailed$: this.family.hasFailed$,
    fill: member => this.fill(member),
  });

  /** Path of the stored photo, as long as it stays. */
  protected get memberImageUrl(): string | undefined {
    return this.form.value.photo ? undefined : this.storedPhoto;
  }

  /** The picture to show in place of the stored photo. */
  protected get imageUrl(): string {
    return this.chosenPhoto?.preview ?? placeholderPicture;
  }

  protected get hasPhoto(): boolean {
    return !!this.memberImageUrl || !!this.chosenPhoto;
  }

  private get chosenPhoto(): (ChosenPhoto & { preview: string }) | undefined {
    const { photo } = this.form.getRawValue();
    return photo && photo !== 'removed' ? photo : undefined;
  }

  protected loadChoices(): void {
    this.hasNoChoices.set(false);
    this.askAgain$.next();
  }

  protected async uploadButtonHandler(): Promise<void> {
    const { Cancel, Remove, Upload } = ModalDialogButtonAction;
    const text = (key: string): string => this.i18n.get('family-members', key);
    const { action } = await this.dialogs.open({
      title: text('change-photo'),
      buttons: [
        { text: text('remove-current-photo'), size: 'xlarge', variant: 'outline', action: Remove, disabled: !this.hasPhoto },
        { text: text('choose-from-library'), size: 'xlarge', variant: 'basic', action: Upload },
        { text: text('cancel'), size: 'xlarge', variant: 'basic-reverse', action: Cancel },
      ],
    });
    if (action === Remove) this.setPhoto('removed');
    else if (action === Upload) await this.choosePhoto();
  }

  protected sendData(): void {
    if (this.form.invalid) {
      void this.toasts.error(this.i18n.get('family-members', 'fields-required'));
      this.form.markAllAsTouched();
      return;
    }
    const { id } = this.record;
    this.record.save(() => {
      const { photo: _, ...typed } = this.form.getRawValue();
      if (id) {
        const removed = this.hasPhoto ? {} : { imageId: null };
        this.family.editFamilyMember(toMemberForm({ ...typed, _id: id, ...removed }, this.chosenPhoto));
      } else {
        this.family.addNewFamilyMember(toMemberForm(typed, this.chosenPhoto));
      }
    });
  }

  private choices$(list: ValueListName): Observable<Choice<string>[]> {
    return this.askAgain$.pipe(
      switchMap(() => this.valueLists.list$(list).pipe(catchError(() => this.missChoices()))),
      map(items => items.map(({ key, value }) => ({ text: value, value: key }))),
    );
  }

  private missChoices(): Observable<never> {
    this.hasNoChoices.set(true);
    return EMPTY;
  }

  private fill(member: FamilyMember): void {
    fillPristine(this.form, { ...member, photo: undefined });
    this.storedPhoto = familyMemberImagePath(member.imageId);
    this.view.markForCheck();
  }

  private setPhoto(photo: typeof this.form.controls.photo.value): void {
    this.form.controls.photo.setValue(photo);
    this.form.controls.photo.markAsDirty();
  }

  /** Opens the phone's photo library. Back button and swipes are switched off meanwhile, since they would leave the page behind it. */
  private async choosePhoto(): Promise<void> {
    const back = this.hardwareBack.handle(first, () => undefined);
    const swipes = !!this.outlet.nativeEl.swipeGesture;
    this.outlet.swipeGesture = false;
    this.loader.show(this.i18n.get('', 'please-wait'));
    try {
      const photo = await this.camera.getPhoto('photos');
      this.setPhoto({
        imageFile: convertB64toBlob(photo.base64String, `image/${photo.format}`),
        imageName: generateImageName(this.form.value.lastName),
        preview: convertB64ToImageUri(photo),
      });
    } catch {
      // The member has cancelled, or the app may not read photos: the form stays as it was.
    } finally {
      void this.loader.hide();
      this.outlet.swipeGesture = swipes;
      back.unsubscribe();
      this.view.markForCheck();
    }
  }
}
