import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { CompanyService } from '~/data/company';
import { DimensionService, PersonProfileFacadeService } from '~/mobile-platform';
import { linkTo, ROUTES } from '~/util';

/** The member's company, and the way to another one. */
@Component({
  selector: 'app-company',
  standalone: false,
  templateUrl: './company.component.html',
  styleUrl: './company.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompanyComponent {
  protected readonly code$ = inject(CompanyService).companyCode$;
  protected readonly profile$ = inject(PersonProfileFacadeService).current$;
  protected readonly changeLink = linkTo(ROUTES.ACCOUNT.COMPANY_CHANGE);

  constructor() {
    inject(DimensionService).loadUserDimensions();
  }
}
