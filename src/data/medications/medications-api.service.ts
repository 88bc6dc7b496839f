import { inject, Injectable } from '@angular/core';
import { ApiService } from '~/mobile-platform';
import type { Observable } from 'rxjs';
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
  load(familyMemberId: string): Observable<MedicationEventList> {
    return this.api.getRecord('proxy/medications', 'medications', { params: { familyMemberId } });
  }

  /** The doses of the last seven days, and every month that has some. */
  loadPast(familyMemberId: string): Observable<MedicationEventList> {
    return this.api.getRecord('proxy/medications', 'medications', { params: { date: 7, withFilters: true, familyMemberId } });
  }

  /** The doses of a month given as "YYYY-MM". */
  loadMonth(month: string, familyMemberId: string): Observable<MedicationEventList> {
    return this.api.getRecord('proxy/medications', 'medications', { params: { date: month, familyMemberId } });
  }

  loadManageList(): Observable<MedicationsByPerson[]> {
    return this.api.getList('proxy/medications/list/manage');
  }

  loadStatusByFamily(): Observable<FamilyMedicationStatus[]> {
    return this.api.getList('proxy/medications/status/by-family');
  }

  updateMedicationEventStatus({ eventId }: MedicationEvent, status: MedicationEventStatus | null): Observable<unknown> {
    return this.api.patch('proxy/medication-event-status', { status }, { params: { id: eventId } });
  }

  /** Asks for the opposite of what the record says. */
  updateMedicationStatus({ _id, active }: Medication): Observable<unknown> {
    return this.api.patch('proxy/medication-status', { active: !active }, { params: { id: _id } });
  }
}
