/*
 * Shows the address from the route together with a contact found through the company code in that
 * route. The route parameters feed signals; the code goes through a company lookup, whose result
 * yields the support address. Until the lookup answers, or when it fails, the support address is
 * undefined and the rest of the page does not wait for it.
 */
import { ChangeDetectionStrategy, Component, computed, inject, ViewEncapsulation } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { catchError, distinctUntilChanged, map, of, switchMap } from 'rxjs';
import { CompanyService } from '~/data/company';
import { CompanyCustomDataKey, type CustomData, DimensionService } from '~/mobile-platform';

/** Tells a member that their address may not use the app, and who can help. */
@Component({
  selector: 'app-invalid-account',
  standalone: false,
  templateUrl: './invalid-account.component.html',
  styleUrl: './invalid-account.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class InvalidAccountComponent {
  private readonly companies = inject(CompanyService);
  private readonly dimensions = inject(DimensionService);
  private readonly navigation = inject(NavController);
  private readonly parameters$ = inject(ActivatedRoute).paramMap;

  private readonly parameters = toSignal(this.parameters$);
  protected readonly email = computed(() => this.parameters()?.get('email') ?? '');
  protected readonly isRegistration = computed(() => this.parameters()?.get('registration') === 'true');

  /**
   * Only a changed code starts a lookup, and switchMap drops the answer to an earlier code, so a
   * slow reply cannot replace the current company.
   */
  private readonly companyDetails = toSignal(
    this.parameters$.pipe(
      map(parameters => parameters.get('companyCode')),
      distinctUntilChanged(),
      switchMap(code => (code ? this.companies.getCompanyDataByCode$(code) : of(undefined))),
      // Without a company there is nobody to write to, but the member still learns what is wrong.
      catchError(() => of(undefined)),
    ),
  );
  /**
   * A missing or empty address of the company gives way to that of its country.
   */
  protected readonly supportEmail = computed(
    () => this.contact(this.companyDetails()?.customData) || this.contact(this.companyDetails()?.country?.customData),
  );

  protected goToRegistration(): void {
    this.navigation.back();
  }

  private contact(customData: CustomData | undefined): string | undefined {
    return this.dimensions.findCustomData<{ email?: string }>(customData, CompanyCustomDataKey.contacts)?.email;
  }
}
