import { render } from '~/testing';
import { FormErrorMessageModule } from '../form-error-message';
import { TitlesModule } from './titles.module';

const setup = { imports: [TitlesModule, FormErrorMessageModule] };

it.each([
  ['<app-page-title title="Tasks" iconName="add" />', 0],
  ['<app-page-title title="Tasks" iconName="add" iconCollection="action" />', 1],
  ['<app-category-label label="Tasks" iconSheet="status" />', 0],
  ['<app-category-label label="Tasks" iconSheet="status" icon="t-warning" />', 1],
])('%s has %i icons', (template, count) => {
  const { host } = render(template, {}, setup);
  expect(host.querySelectorAll('solvance-icon')).toHaveLength(count);
  expect(host.textContent?.trim()).toBe('Tasks');
});

it.each([
  ['', 'rgb(235, 235, 235)'],
  ['borderColor="red"', 'rgb(255, 0, 0)'],
])('underlines a category label, with %j in %s', (attribute, color) => {
  const { host } = render(`<app-category-label [border]="true" ${attribute} />`, {}, setup);
  expect(getComputedStyle(host.querySelector('p')!).borderBottom).toBe(`1px solid ${color}`);
});

it('takes no room for an error that is not there', () => {
  const { host, show } = render('<app-form-error-message [errorMessage]="message" />', { message: '' }, setup);
  expect(host.textContent).toBe('');
  show({ message: 'Required' });
  expect(host.textContent?.trim()).toBe('Required');
});
