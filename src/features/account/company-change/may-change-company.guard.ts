import { inject } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { map, take } from 'rxjs';
import { PersonProfileFacadeService } from '~/mobile-platform';
import { filterDefinedValues, linkTo, ROUTES } from '~/util';

/** Leads members whose company is fixed back to it, also when they open the page by its address. */
export const mayChangeCompany: CanActivateFn = () => {
  const company = inject(Router).parseUrl(linkTo(ROUTES.ACCOUNT.COMPANY));
  return inject(PersonProfileFacadeService).current$.pipe(
    filterDefinedValues(),
    take(1),
    map(({ metadata }) => (metadata.disableCompanyChange ? company : true)),
  );
};
