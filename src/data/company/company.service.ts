import { inject, Injectable } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { ApiService, CompanyCustomDataKey, type CustomData, DimensionService, HierarchyId } from '~/mobile-platform';
import { getStrapiImageUrl, StrapiImageSizeEnum } from './cms-image';

/** The parts of a company's sign that the screens show. */
export enum CompanyInfoVisibility {
  Name = 'name',
  Logo = 'logo',
  Both = 'both',
}

/** The data of a company that are open to everybody who knows its code. */
export interface CompanyDetails {
  name: string;
  customData?: CustomData;
  country?: { customData?: CustomData };
}

/** The member's company, and companies by their code. */
@Injectable({ providedIn: 'root' })
export class CompanyService {
  private readonly api = inject(ApiService);
  private readonly dimensions = inject(DimensionService);
  private readonly company$ = this.dimensions.dimensions$.pipe(map(dimensions => dimensions[HierarchyId.Company]));

  readonly name$ = this.company$.pipe(map(company => company?.name));
  /** Path of the member's company's logo, for the image pipe. */
  readonly logo$ = this.company$.pipe(
    map(company => getStrapiImageUrl(company?.file, StrapiImageSizeEnum.Medium, 'proxy/company/image')),
  );
  readonly companyVisibility$ = this.customData$<{ companyVisibility?: CompanyInfoVisibility }>(
    CompanyCustomDataKey.companyInfoVisibility,
  ).pipe(map(data => data?.companyVisibility ?? CompanyInfoVisibility.Name));
  readonly showLogo$ = this.companyVisibility$.pipe(map(visibility => this.isLogoVisible(visibility)));
  readonly showName$ = this.companyVisibility$.pipe(map(visibility => this.isNameVisible(visibility)));
  readonly companyCode$ = this.customData$<{ companyCode?: string }>(CompanyCustomDataKey.companyCode).pipe(
    map(data => data?.companyCode),
  );

  verifyCompanyByCode(companyCode: string): Observable<{ variation?: string }> {
    return this.api.post('proxy/company/variation', { companyCode });
  }

  /** Moves the member to the company of that code. */
  changeCompany(companyCode: string): Observable<{ success: boolean }> {
    return this.api.post('proxy/company/change', { companyCode });
  }

  getCompanyDataByCode$(code: string): Observable<CompanyDetails> {
    return this.api.get('proxy/company/data', { params: { code } });
  }

  /** Path of the logo, for the image pipe. */
  getCompanyLogoUrl(code?: string): string | undefined {
    return code ? `proxy/company/image/by-code?code=${encodeURIComponent(code)}` : undefined;
  }

  isNameVisible(visibility?: CompanyInfoVisibility): boolean {
    return visibility === CompanyInfoVisibility.Name || visibility === CompanyInfoVisibility.Both;
  }

  isLogoVisible(visibility?: CompanyInfoVisibility): boolean {
    return visibility === CompanyInfoVisibility.Logo || visibility === CompanyInfoVisibility.Both;
  }

  /** Whether people of that e-mail domain may join the company of a variation. */
  validateCompanyDomain(email: string, variation?: string): Observable<boolean> {
    return this.api.get('proxy/plugin/blacklist/is-allowed-domain', { params: { email, variation: variation || undefined } });
  }

  /** The secret that names a company in requests without a session. */
  secretByCode(code: string): { company: { code: string } } {
    return { [HierarchyId.Company]: { code } };
  }

  private customData$<T>(uid: CompanyCustomDataKey): Observable<T | undefined> {
    return this.dimensions.getCustomDataByUID$<T>(HierarchyId.Company, uid);
  }
}
