/*
 * Renders the account page with a real store and checks that its first link falls back to a label
 * until the company's name has been loaded.
 */
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { AuthService } from '~/auth/app';
import { DimensionsActions, UserDimensionsModule } from '~/mobile-platform';
import { tryPage } from '~/testing/feature';
import { AccountComponent } from './account.component';
import { AccountModule } from './account.module';

it('names the way to the company also while nobody knows its name', () => {
  // An empty object will do for AuthService, since the test never logs out.
  TestBed.configureTestingModule({
    imports: [UserDimensionsModule],
    providers: [{ provide: AuthService, useValue: {} }],
  });
  const { host, show } = tryPage(AccountModule, AccountComponent);
  const name = () => host.querySelector('a')?.textContent?.trim();
  // Texts appear here as their group and key.
  expect(name()).toBe('company-page: your-company');
  TestBed.inject(Store).dispatch(DimensionsActions.loadSuccess({ data: { company: { name: 'Acme Retail', customData: [] } } }));
  show();
  expect(name()).toBe('Acme Retail');
});
