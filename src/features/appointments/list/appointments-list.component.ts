import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular/common';
import { AppointmentsFacadeService } from '~/data/appointments';
import { HeaderService } from '~/shared';
import { linkTo, ROUTES } from '~/util';
import { BehaviorSubject, combineLatest, map } from 'rxjs';

export enum AppointmentsFilter {
  UPCOMING = 'upcoming',
  PAST = 'past',
}

/** The member's appointments, those to come or those that were. */
@Component({
  selector: 'app-appointments-list',
  standalone: false,
  templateUrl: './appointments-list.component.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AppointmentsListComponent implements ViewWillEnter {
  private readonly header = inject(HeaderService);
  protected readonly appointments = inject(AppointmentsFacadeService);

  protected readonly filter$ = new BehaviorSubject(AppointmentsFilter.UPCOMING);
  protected readonly shown$ = combineLatest([this.appointments.appointments$, this.filter$]).pipe(
    map(([appointments, filter]) => {
      const now = Date.now();
      return appointments?.filter(({ date }) => Date.parse(date) > now === (filter === AppointmentsFilter.UPCOMING));
    }),
  );

  protected readonly Filter = AppointmentsFilter;
  protected readonly linkToNew = linkTo(ROUTES.APPOINTMENTS.ADD);

  constructor() {
    // Loaded only once here, since every change loads the list again.
    this.appointments.loadAppointments();
  }

  ionViewWillEnter(): void {
    this.header.addIcons([{ icon: 'e-add-outline', collection: 'action', pos: 1, link: this.linkToNew }]);
  }
}
