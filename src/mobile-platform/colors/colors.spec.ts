import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { SOLVANCE_THEMES, SolvanceThemeService } from '~/ui/solvance';
import { PlatformTestingModule } from '~/testing/platform';
import { SessionActions } from '../session/session';
import { ThemeModule } from './index';

const color = (): string => document.body.style.getPropertyValue('--primary');

it('lays the colours of the company over the theme, also over one that was activated later', () => {
  const key = 'mp#c2#tallivo-care#default:colors:';
  const cached = [
    {
      values: [
        [{ name: '--primary', value: 'red' }],
        [
          { name: '--primary', value: 'blue' },
          { name: '--primary', value: '' },
        ],
      ],
    },
  ];
  localStorage.setItem(key, JSON.stringify(cached));
  TestBed.configureTestingModule({ imports: [PlatformTestingModule, ThemeModule], providers: [SolvanceThemeService] });
  TestBed.inject(ThemeModule);
  expect(color()).toBe('blue');

  document.body.style.setProperty('--primary', 'theme');
  TestBed.inject(HttpTestingController)
    .expectOne(({ url }) => url.endsWith('/default/colors'))
    .flush({ config: cached });
  expect(color()).toBe('blue');

  // The next member's company has no colours of its own.
  TestBed.inject(Store).dispatch(SessionActions.signedOut({}));
  expect(color()).toBe(SOLVANCE_THEMES.get('solvanceLight')?.colorProps['--primary']);

  document.body.removeAttribute('style');
  localStorage.removeItem(key);
});
