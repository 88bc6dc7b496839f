import { ChangeDetectionStrategy, ChangeDetectorRef, Component, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { AppointmentsFacadeService, CalendarCopyService, type Appointment } from '~/data/appointments';
import { FamilyMembersFacadeService } from '~/data/family-members';
import { Phone } from '~/device';
import { I18nFacadeService, ToastService } from '~/mobile-platform';
import { DetailsHeaderService } from '~/shared';
import { linkTo, ROUTES } from '~/util';
import { pick } from 'es-toolkit';
import { filter, take, takeUntil } from 'rxjs';
import { describeDuration } from '../durations';

/** The fields that the back end takes. Its own answers may hold others, which it refuses. */
const FIELDS = [
  '_id',
  'date',
  'title',
  'providerName',
  'providerAddress',
  'providerPhoneNumber',
  'familyMemberId',
  'duration',
] as const satisfies (keyof Appointment)[];

@Component({
  selector: 'app-appointment-view',
  standalone: false,
  templateUrl: './appointment-view.component.html',
  styleUrl: './appointment-view.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [DetailsHeaderService],
})
export class AppointmentViewComponent {
  private readonly copies = inject(CalendarCopyService);
  private readonly toasts = inject(ToastService);
  private readonly i18n = inject(I18nFacadeService);
  private readonly changes = inject(ChangeDetectorRef);
  private readonly route = inject(ActivatedRoute);
  private readonly id: string = this.route.snapshot.params['id'];

  protected readonly appointments = inject(AppointmentsFacadeService);
  protected readonly isPhoneApp = inject(Phone).isPhoneApp;
  protected readonly appointment$ = this.appointments.appointmentWithId$(this.id);
  protected readonly person = toSignal(inject(FamilyMembersFacadeService).personOf$(this.appointment$));
  /** The copy in the phone's calendar. */
  private calendarEventId?: string | null;
  /** The last copy that was made by this page or by the form after it. */
  private copied?: Pick<Appointment, 'calendarEventId' | 'date'>;
  private isCopying = false;

  protected readonly describeDuration = describeDuration;
  protected readonly linkToForm = linkTo(ROUTES.APPOINTMENTS.EDIT, this.id);

  constructor() {
    const held$ = this.appointment$.pipe(
      filter(appointment => !!appointment),
      takeUntilDestroyed(),
    );
    held$.subscribe(({ calendarEventId, date }) => {
      this.calendarEventId = calendarEventId;
      if (!calendarEventId) this.copied = undefined;
      else if (this.copied && this.copied.calendarEventId !== calendarEventId) this.copied = { calendarEventId, date };
    });
    // The record of the appointment doesn't know its copy then, so the member may try again.
    this.appointments.saveFailed$.pipe(takeUntilDestroyed()).subscribe(() => (this.copied = undefined));

    const header = inject(DetailsHeaderService);
    header.onDelete(() => this.delete(), this.appointments.saveFailed$);
    // Ionic emits the route's parameters again each time the member returns to the page, from the form for instance.
    this.route.params.pipe(takeUntilDestroyed()).subscribe(() => {
      this.load();
      header.show();
    });
  }

  protected load(): void {
    this.appointments.loadAppointment(this.id);
  }

  protected isCopied({ date }: Appointment): boolean {
    return this.copied?.date === date;
  }

  protected async handleCalendarEvent(appointment: Appointment): Promise<void> {
    if (this.isCopying || this.isCopied(appointment)) return;
    this.isCopying = true;
    const { providerName, date, duration } = appointment;
    try {
      this.calendarEventId = await this.copies.replace(this.calendarEventId, providerName, new Date(date), duration);
      this.copied = { calendarEventId: this.calendarEventId, date };
      this.appointments.updateAppointment({ ...pick(appointment, FIELDS), calendarEventId: this.calendarEventId }, true);
    } catch {
      this.copied = undefined;
      void this.toasts.error(this.i18n.get('', 'calendar-event-failed'));
    }
    this.isCopying = false;
    this.changes.markForCheck();
  }

  private delete(): void {
    const { calendarEventId } = this;
    this.appointments.deleteAppointment(this.id);
    // The copy in the calendar stays until the appointment is deleted.
    this.appointments.deleted$
      .pipe(take(1), takeUntil(this.appointments.saveFailed$))
      .subscribe(() => calendarEventId && void this.copies.remove(calendarEventId));
  }
}
