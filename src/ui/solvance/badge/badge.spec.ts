import { render } from '~/testing';
import { SolvanceStylingModule } from '../styling';
import { SolvanceBadgeModule } from './badge.module';

it('takes the sizes that it knows, and none from the others', () => {
  const { host, show } = render(
    '<solvance-badge [solvanceSize]="size">3</solvance-badge>',
    { size: 'large' },
    {
      imports: [SolvanceBadgeModule, SolvanceStylingModule],
    },
  );
  const { style } = host.querySelector('.solvance-badge') as HTMLElement;
  expect([style.height, style.fontSize]).toEqual(['var(--medium)', 'var(--p-standard-font-size)']);
  show({ size: 'xlarge' });
  expect([style.height, style.background]).toEqual(['', 'var(--support)']);
});
