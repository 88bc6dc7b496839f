import { mount } from '~/testing';
import { SolvanceSectionComponent } from './section.component';
import { SolvanceSectionModule } from './section.module';

it('draws a top border only when it is told a style, and drops margins that are taken back', () => {
  const { host, show } = mount(
    SolvanceSectionComponent,
    { borderTopWidth: 'small', top: 'medium' },
    {
      imports: [SolvanceSectionModule],
    },
  );
  const section = host.querySelector('section') as HTMLElement;
  expect([section.style.borderTopStyle, section.style.marginTop]).toEqual(['none', 'var(--medium)']);
  show({ borderTopStyle: 'solid', top: undefined });
  expect([section.style.borderTopStyle, section.style.marginTop]).toEqual(['solid', '']);
});
