import { render } from '~/testing';
import { SOLVANCE_CONFIG, SolvanceStylingModule } from '../styling';
import { SolvanceButtonModule } from './button.module';

function draw(attributes: string, { scope = {}, label = 'Save', brandingV3 = true } = {}) {
  const drawn = render(`<button solvance-button ${attributes}>${label}</button>`, scope, {
    imports: [SolvanceButtonModule, SolvanceStylingModule],
    providers: [{ provide: SOLVANCE_CONFIG, useValue: { brandingV3 } }],
  });
  const button = drawn.host.querySelector('button') as HTMLButtonElement;
  const wrapper = button.querySelector('.solvance-button__wrapper') as HTMLElement;
  const tell = (type: string, target: EventTarget = button) => {
    target.dispatchEvent(new Event(type));
    drawn.fixture.detectChanges();
  };
  return { ...drawn, button, wrapper, tell };
}

const look = ({ style }: HTMLElement) => [style.background, style.color, style.boxShadow, style.opacity].join('; ');

it.each([
  ['', '; ; ; '],
  ['variant="basic"', 'var(--primary); var(--on-primary); ; '],
  ['variant="basic" [rest]="true"', 'var(--primary-rest); var(--on-primary); ; '],
  ['variant="basic-reverse" color="secondary"', 'var(--on-secondary); var(--secondary); ; '],
  ['variant="text"', '; var(--primary); ; '],
  ['variant="outline"', 'var(--system-transparent); var(--primary); inset 0 0 0 2px var(--primary); '],
  ['variant="outline-reverse"', 'var(--system-transparent); var(--on-primary); inset 0 0 0 2px var(--on-primary); '],
  ['variant="outline" disabled', 'var(--primary); var(--on-primary); ; 0.4'],
  ['variant="text-reverse" disabled', '; var(--on-primary); ; 0.4'],
  ['variant="circle" disabled', 'var(--primary-disabled); var(--on-primary-disabled); ; '],
  ['variant="basic" disabled="false"', 'var(--primary); var(--on-primary); ; '],
])('<button solvance-button %s> looks like %s', (attributes, expected) => {
  expect(look(draw(attributes).wrapper)).toBe(expected);
});

it('has disabled colours instead of fading in the classic look', () => {
  const { wrapper } = draw('variant="basic" disabled', { brandingV3: false });
  expect(look(wrapper)).toBe('var(--primary-disabled); var(--on-primary-disabled); ; ');
});

it('shows the strongest of its states, and stays pressed until the mouse is let go anywhere', () => {
  const { wrapper, tell, show, host } = draw('variant="outline" [rest]="true" [disabled]="off"', { scope: { off: false } });
  const background = () => wrapper.style.background;
  const resting = look(wrapper);
  tell('mouseenter');
  expect(background()).toBe('var(--primary-hover)');
  tell('focus');
  expect(look(wrapper)).toBe('var(--primary-focus); var(--on-primary-focus); 0 0 0 2px var(--primary-focus-shadow); ');
  tell('mousedown');
  tell('mouseleave');
  expect(background()).toBe('var(--primary-active)');
  tell('mouseup', window);
  expect(background()).toBe('var(--primary-focus)');
  show({ off: true });
  expect(background()).toBe('var(--primary-rest)');
  expect(host.querySelector('button:disabled')).not.toBeNull();
  show({ off: false });
  tell('blur');
  expect(look(wrapper)).toBe(resting);
});

it('takes its type, padding and icon from its size, and loses those of the size before', () => {
  const { wrapper, show } = draw('icon="add" [solvanceSize]="size"', { scope: { size: 'xlarge' } });
  const size = () => [...wrapper.classList, wrapper.querySelector('svg')?.style.width].slice(1).sort().join(' ');
  expect(size()).toBe('solvance-padding-x-s32 solvance-padding-y-s16 solvance-typography-button-1 var(--small-5)');
  show({ size: undefined });
  expect(size()).toBe('solvance-padding-x-s16 solvance-padding-y-s8 solvance-typography-button-2 var(--small-4)');
});

it('keeps its icon off the label, also when the label comes later', () => {
  const { button, show } = draw('icon="add" iconPosition="right"', { scope: { label: '' }, label: '{{ label }}' });
  expect(button.querySelector('.solvance-button__icon-right')).toBeNull();
  show({ label: 'Add' });
  expect(button.querySelector('.solvance-button__icon-right')).not.toBeNull();
});

it('knows when it is but an icon', () => {
  const { button } = draw('icon="close" iconCollection="legacy_kvrui"', { label: '' });
  expect(button.className).toContain('solvance-button--icon-only');
  expect(button.querySelector('use')?.getAttribute('xlink:href')).toBe('/solvance-assets/icons/legacy_kvrui_icons.svg#close');
});
