import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiService, type ApiOptions } from '~/mobile-platform';
import type { FamilyMember } from './family-member';

@Injectable({ providedIn: 'root' })
export class FamilyMembersService {
  private readonly api = inject(ApiService);

  addNewMember(member: FormData): Observable<FamilyMember> {
    return this.api.create('proxy/family-member', member);
  }

  updateMember(member: FormData): Observable<FamilyMember> {
    return this.api.patch('proxy/family-member', member);
  }

  getAllFamilyMembers(): Observable<FamilyMember[]> {
    return this.api.getList('proxy/family-members');
  }

  getOneFamilyMember(id: string, options?: Pick<ApiOptions, 'inBackground'>): Observable<FamilyMember> {
    return this.api.getRecord('proxy/family-member', '_id', { params: { id }, ...options });
  }

  deleteOneFamilyMember(id: string): Observable<unknown> {
    return this.api.delete('proxy/family-member', { params: { id } });
  }
}
