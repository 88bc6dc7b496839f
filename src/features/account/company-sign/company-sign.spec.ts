import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { DimensionsActions, UserDimensionsModule } from '~/mobile-platform';
import { tryPage } from '~/testing/feature';
import { CompanySignComponent } from './company-sign.component';
import { CompanySignModule } from './company-sign.module';

it.each([
  { logo: 'has come', status: 200, text: '', picture: 'Acme Retail' },
  { logo: 'is lost', status: 500, text: 'Acme Retail', picture: undefined },
])('of a company that shows its logo alone, names it in any case: the logo $logo', ({ status, text, picture }) => {
  TestBed.configureTestingModule({ imports: [UserDimensionsModule] });
  const { host, show } = tryPage(CompanySignModule, CompanySignComponent);
  const customData = [{ uid: 'company-info-visibility', data: { companyVisibility: 'logo' } }];
  const company = { name: 'Acme Retail', file: { url: '/acme.svg' }, customData };
  TestBed.inject(Store).dispatch(DimensionsActions.loadSuccess({ data: { company } }));
  show();
  expect(host.textContent).toBe('');
  const request = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.includes('/company/image'));
  request.flush(new Blob(), { status, statusText: '' });
  show();
  expect([host.textContent, host.querySelector('img')?.alt]).toEqual([text, picture]);
});

it('shows no logo of a former company while the next one is on its way', () => {
  TestBed.configureTestingModule({ imports: [UserDimensionsModule] });
  const { host, show } = tryPage(CompanySignModule, CompanySignComponent);
  const customData = [{ uid: 'company-info-visibility', data: { companyVisibility: 'both' } }];
  const move = (name: string) => {
    const company = { name, file: { url: `/${name}.svg` }, customData };
    TestBed.inject(Store).dispatch(DimensionsActions.loadSuccess({ data: { company } }));
    show();
    return TestBed.inject(HttpTestingController).expectOne(({ url }) => url.includes('/company/image'));
  };
  move('Acme').flush(new Blob());
  show();
  expect(host.querySelector('img')).not.toBeNull();
  const logo = move('Plain');
  expect([host.textContent, host.querySelector('img')]).toEqual(['Plain', null]);
  logo.flush(new Blob());
  show();
  expect(host.querySelector('img')).not.toBeNull();
});
