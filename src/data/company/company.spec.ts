import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { PlatformTestingModule } from '~/testing/platform';
import { firstValueFrom } from 'rxjs';
import { DimensionService, UserDimensionsModule } from '~/mobile-platform';
import { CompanyService, getStrapiImageUrl, StrapiImageSizeEnum } from './index';

it.each([
  { customData: [], name: true, logo: false, code: undefined },
  {
    customData: [{ uid: 'company-info-visibility', data: { companyVisibility: 'logo' } }],
    name: false,
    logo: true,
    code: undefined,
  },
  {
    customData: [
      { uid: 'company-info-visibility', data: { companyVisibility: 'both' } },
      { uid: 'company-code', data: { companyCode: 'ACME' } },
    ],
    name: true,
    logo: true,
    code: 'ACME',
  },
])('shows name: $name, logo: $logo, code: $code', async ({ customData, name, logo, code }) => {
  TestBed.configureTestingModule({ imports: [PlatformTestingModule, UserDimensionsModule] });
  const company = TestBed.inject(CompanyService);
  TestBed.inject(DimensionService).loadUserDimensions();
  TestBed.inject(HttpTestingController).expectOne('http://back.end/api/views/dimensions').flush({ company: { customData } });
  const shown = [company.showName$, company.showLogo$, company.companyCode$].map(value$ => firstValueFrom<unknown>(value$));
  expect(await Promise.all(shown)).toEqual([name, logo, code]);
});

const url = '/full.png';
const thumbnail = { url: '/thumbnail.png' };
const medium = { url: '/medium.png' };
it.each([
  [{ url, formats: { thumbnail, medium } }, StrapiImageSizeEnum.Large, 'logo?url=/medium.png'],
  [{ url, formats: { thumbnail, medium } }, StrapiImageSizeEnum.Small, 'logo?url=/thumbnail.png'],
  [{ url, formats: { medium } }, StrapiImageSizeEnum.Small, 'logo?url=/full.png'],
  [{ url }, StrapiImageSizeEnum.Medium, 'logo?url=/full.png'],
  [{ formats: { medium } }, StrapiImageSizeEnum.Medium, undefined],
  [undefined, StrapiImageSizeEnum.Medium, undefined],
])('picks from %j for %s', (image, size, path) => expect(getStrapiImageUrl(image, size, 'logo')).toBe(path));
