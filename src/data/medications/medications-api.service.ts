import { inject, Injectable } from '@angular/core';
import { ApiService, type ApiOptions } from '~/mobile-platform';
import { unread } from '~/util';
import { isValid, parseISO } from 'date-fns';
import { map, type Observable } from 'rxjs';
import type {
  FamilyMedicationStatus,
  Medication,
  MedicationEvent,
  MedicationEventList,
  MedicationEventStatus,
  MedicationsByPerson,
} from './medication';

/** Doses and lists. An empty `familyMemberId` means the member. */
@Injectable({ providedIn: 'root' })
export class MedicationsApiService {
  private readonly api = inject(ApiService);

  /** The doses of today. */
  load(familyMemberId: string, inBackground?: boolean): Observable<MedicationEventList> {
    return this.loadDoses({ familyMemberId }, inBackground);
  }

  /** The doses of the last seven days, and every month that has some. */
  loadPast(familyMemberId: string, inBackground?: boolean): Observable<MedicationEventList> {
    return this.loadDoses({ date: 7, withFilters: true, familyMemberId }, inBackground);
  }

  /** The doses of a month given as "YYYY-MM". */
  loadMonth(month: string, familyMemberId: string, inBackground?: boolean): Observable<MedicationEventList> {
    return this.loadDoses({ date: month, familyMemberId }, inBackground);
  }

  loadManageList(): Observable<MedicationsByPerson[]> {
    return this.api
      .getList<MedicationsByPerson>('proxy/medications/list/manage')
      .pipe(map(people => people.map(person => ({ ...person, medications: (person.medications ?? []).filter(Boolean) }))));
  }

  loadStatusByFamily(inBackground?: boolean): Observable<FamilyMedicationStatus[]> {
    return this.api.getList('proxy/medications/status/by-family', { inBackground });
  }

  updateMedicationEventStatus({ eventId }: MedicationEvent, status: MedicationEventStatus | null): Observable<unknown> {
    return this.api.patch('proxy/medication-event-status', { status }, { params: { id: eventId } }).pipe(unread());
  }

  /** Sends the opposite of the record's `active`. */
  updateMedicationStatus({ _id, active }: Medication): Observable<unknown> {
    return this.api.patch('proxy/medication-status', { active: !active }, { params: { id: _id } }).pipe(unread());
  }

  /** Leaves out doses without a readable time, which no list could place. */
  private loadDoses(params: ApiOptions['params'], inBackground?: boolean): Observable<MedicationEventList> {
    return this.api.getRecord<MedicationEventList>('proxy/medications', 'medications', { params, inBackground }).pipe(
      map(list => ({
        ...list,
        medications: list.medications.filter(dose => isValid(parseISO(dose?.time ?? ''))),
      })),
    );
  }
}
