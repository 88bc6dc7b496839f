import { render } from '~/testing';
import { SolvanceStylingModule } from '../styling';
import { SolvanceBadgeModule } from './badge.module';

it.each([
  ['itself', '<solvance-badge [solvanceSize]="size">3</solvance-badge>'],
  ['its content', '<solvance-badge><b [solvanceSize]="size">3</b></solvance-badge>'],
])('takes the sizes that it knows from %s, and nothing from the others', (_, template) => {
  const { host, show } = render(template, { size: 'large' }, { imports: [SolvanceBadgeModule, SolvanceStylingModule] });
  const { style } = host.querySelector('.solvance-badge') as HTMLElement;
  expect([style.height, style.fontSize]).toEqual(['var(--medium)', 'var(--p-standard-font-size)']);
  show({ size: 'xlarge' });
  expect([style.height, style.background]).toEqual(['', 'var(--support)']);
});
