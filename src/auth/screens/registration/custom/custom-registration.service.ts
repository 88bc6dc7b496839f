import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiService } from '~/mobile-platform';

/** The data by which an employee is looked up. */
export interface EmployeeLookup {
  email: string;
  dob: string;
  employeeId: string;
}

export interface RegistrationLookupResult {
  firstName?: string;
  lastName?: string;
  gender?: string;
}

/** Finds people in their company's own register. */
@Injectable({ providedIn: 'root' })
export class CustomRegistrationService {
  private readonly api = inject(ApiService);

  /** Gives null for somebody whom the register does not know. */
  validate(proxyPath: string, body: EmployeeLookup): Observable<RegistrationLookupResult | null> {
    return this.api.post(`proxy/${proxyPath}`, body);
  }
}
