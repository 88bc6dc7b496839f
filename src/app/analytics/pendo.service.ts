import { inject, Injectable } from '@angular/core';
import { combineLatest } from 'rxjs';
import { AppVersion } from '~/device';
import { environment } from '~/environments';
import {
  CompanyCustomDataKey,
  DimensionService,
  HierarchyId,
  type PersonProfile,
  PersonProfileFacadeService,
} from '~/mobile-platform';
import { distinctUntilDeepChanged, filterDefinedValues } from '~/util';
import { AnalyticsAgent } from './analytics-agent';

export interface IndustryInfo {
  region?: string;
  industry?: string;
  employeeCountRange?: string;
  employeeCountNumber?: number;
}

const known = <T>(value: T | null | undefined): T | 'Unknown' => value || 'Unknown';
const low = (text: string | null | undefined): string => known(text?.toLowerCase());

/** Tells the analytics service who uses the app: a guest, or the member and their company. */
@Injectable({ providedIn: 'root' })
export class PendoService {
  private readonly agent = inject(AnalyticsAgent);
  private readonly version = inject(AppVersion);
  private readonly settings: { enablePendo: boolean; env: string } = environment.pendo;
  private appVersion = '';

  constructor() {
    const profile$ = inject(PersonProfileFacadeService).current$;
    const industry$ = inject(DimensionService).getCustomDataByUID$<IndustryInfo>(
      HierarchyId.Company,
      CompanyCustomDataKey.industryInfo,
    );
    combineLatest([
      profile$.pipe(filterDefinedValues(), distinctUntilDeepChanged()),
      industry$.pipe(filterDefinedValues(), distinctUntilDeepChanged()),
    ]).subscribe(([profile, industry]) => this.identify(profile, industry));
  }

  async initialize(): Promise<void> {
    if (!this.settings.enablePendo) return;
    this.appVersion = await this.version.getVersionNumber();
    this.agent.tell(agent => agent.initialize(this.guest()));
  }

  identifyGuest(): void {
    if (this.settings.enablePendo) this.agent.tell(agent => agent.identify(this.guest()));
  }

  identify(profile: PersonProfile, industry: IndustryInfo): void {
    if (!this.settings.enablePendo) return;
    const { firstName, lastName, company, country } = profile.metadata;
    const identity = {
      visitor: {
        id: profile._id,
        memberID: low(profile.email),
        environment: known(this.settings.env),
        email: known(profile.email),
        name: known([firstName, lastName].filter(Boolean).join(' ')),
        appVersion: this.appVersion || 'Web',
      },
      account: {
        id: low(company?.code),
        country: low(country?.code),
        region: low(industry.region),
        industry: low(industry.industry),
        employeeCountRange: low(industry.employeeCountRange),
        employeeCountNumber: known(industry.employeeCountNumber),
      },
    };
    this.agent.tell(agent => agent.updateOptions(identity));
  }

  private guest() {
    return {
      visitor: { id: 'GuestID', environment: known(this.settings.env), appVersion: this.appVersion || 'Web' },
      account: { id: 'GuestAccountID' },
    };
  }
}
