import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NonNullableFormBuilder, Validators } from '@angular/forms';
import { AppointmentsFacadeService, CalendarCopyService, type Appointment, type NewAppointment } from '~/data/appointments';
import { FamilyMembersFacadeService } from '~/data/family-members';
import { Phone } from '~/device';
import { fillPristine, openRecordForm, pickedInstant } from '~/fields';
import { I18nFacadeService, ToastService } from '~/mobile-platform';
import { ModalDialogButtonAction, ModalDialogService } from '~/shared';
import { splitDateAndTime } from '~/util';
import { addYears, formatISO } from 'date-fns';
import { combineLatest, map } from 'rxjs';
import { APPOINTMENT_DURATIONS, describeDuration } from '../durations';

/** The member's own value in the choice of person; records have null there. */
const myself = '1';

/** Adds an appointment, or changes one; a phone may copy it into its calendar. */
@Component({
  selector: 'app-add-edit-appointment-form',
  standalone: false,
  templateUrl: './add-edit-appointment-form.component.html',
  styles: `
    form {
      padding: var(--small-4) var(--small-5) 0;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddEditAppointmentFormComponent {
  private readonly appointments = inject(AppointmentsFacadeService);
  protected readonly family = inject(FamilyMembersFacadeService);
  private readonly copies = inject(CalendarCopyService);
  private readonly phone = inject(Phone);
  private readonly dialogs = inject(ModalDialogService);
  private readonly toasts = inject(ToastService);
  private readonly i18n = inject(I18nFacadeService);
  private readonly texts = this.i18n.featureGetter('appointments');

  readonly form = inject(NonNullableFormBuilder).group({
    date: ['', Validators.required],
    startTime: ['', Validators.required],
    providerName: ['', Validators.required],
    duration: [null as number | null],
    familyMemberId: [myself],
    title: [''],
  });

  /** The appointment as it was loaded. */
  private stored?: Appointment;
  /** The copy in the phone's calendar; null once it is gone, absent if there never was one. */
  private calendarEventId?: string | null;
  protected readonly record = openRecordForm(this.form, {
    feature: 'appointments',
    stored$: id => this.appointments.appointmentWithId$(id),
    load: id => this.appointments.loadAppointment(id),
    hasFailed$: this.appointments.hasFailed$,
    fill: appointment => this.fill(appointment),
  });

  /** The options of the fields with a list, in the app's language. */
  protected readonly choices$ = combineLatest([
    this.family.familyMembersFor$(this.appointments.appointmentWithId$(this.record.id ?? '')),
    this.i18n.currentLanguage$,
  ]).pipe(
    map(([members]) => ({
      durations: APPOINTMENT_DURATIONS.map(value => {
        const { count, unit } = describeDuration(value);
        return { text: `${count} ${this.texts.get(unit)}`, value };
      }),
      people: [
        { text: this.texts.get('myself'), value: myself },
        ...members.map(({ _id, firstName }) => ({ text: firstName, value: _id })),
      ],
    })),
  );

  protected readonly minDate = formatISO(addYears(new Date(), -1));
  protected readonly maxDate = formatISO(addYears(new Date(), 2));

  constructor() {
    this.family.loadFamilyMembers();
  }

  async save(): Promise<void> {
    if (this.form.invalid) {
      this.form.markAllAsTouched();
      await this.toasts.error(this.texts.get('fields-required'));
      return;
    }
    const { id } = this.record;
    const appointment = this.read();
    const send = (): void => {
      appointment.calendarEventId = this.calendarEventId;
      if (id) this.appointments.updateAppointment({ _id: id, ...appointment });
      else this.appointments.addNewAppointment(appointment);
    };
    this.record.save(send, this.phone.isPhoneApp ? () => this.offerCalendarCopy(appointment) : undefined);
  }

  private fill(appointment: Appointment): void {
    this.stored = appointment;
    this.calendarEventId = appointment.calendarEventId ?? null;
    const { date, time } = splitDateAndTime(appointment.date);
    fillPristine(this.form, {
      date,
      startTime: time,
      providerName: appointment.providerName,
      duration: appointment.duration || null,
      familyMemberId: appointment.familyMemberId ?? myself,
      title: appointment.title,
    });
  }

  private read(): NewAppointment {
    const { date, startTime } = this.form.controls;
    const { providerName, title, duration, familyMemberId } = this.form.getRawValue();
    return {
      providerName,
      title,
      date: pickedInstant(date, startTime, this.stored?.date),
      familyMemberId: familyMemberId === myself ? null : familyMemberId,
      duration: duration ?? 0,
    };
  }

  /** If the calendar fails, the appointment is stored all the same. */
  private async offerCalendarCopy({ providerName, date, duration }: NewAppointment): Promise<void> {
    try {
      if (!(await this.wantsCalendarCopy())) return;
      const oldEventId = this.calendarEventId;
      if (oldEventId) this.calendarEventId = null;
      this.calendarEventId = await this.copies.replace(oldEventId, providerName.trim(), new Date(date), duration);
    } catch {
      await this.toasts.error(this.i18n.get('', 'calendar-event-failed'));
    }
  }

  private async wantsCalendarCopy(): Promise<boolean> {
    const { Agree, Cancel } = ModalDialogButtonAction;
    const { action } = await this.dialogs.open(
      {
        title: this.texts.get('sync-to-calendar'),
        subTitle: this.texts.get('sync-to-calendar-confirmation-question'),
        subText: this.texts.get('sync-to-calendar-confirmation-information'),
        buttons: [
          { text: this.texts.get('sync-to-calendar'), size: 'xlarge', variant: 'basic', action: Agree },
          { text: this.texts.get('skip'), size: 'xlarge', variant: 'basic-reverse', action: Cancel },
        ],
      },
      'medium',
    );
    return action === Agree;
  }
}
