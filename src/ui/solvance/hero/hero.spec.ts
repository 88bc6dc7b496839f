import { mount } from '~/testing';
import { SolvanceHeroComponent } from './hero.component';
import { SolvanceHeroModule } from './hero.module';

function draw(inputs: Partial<SolvanceHeroComponent> = {}) {
  const { host } = mount(SolvanceHeroComponent, inputs, { imports: [SolvanceHeroModule] });
  return host.querySelector('.hero__wrapper') as HTMLElement;
}

const layers = (wrapper: HTMLElement) => [...wrapper.children].map(layer => layer.className);

it('has no layers without picture and tint', () => {
  expect(layers(draw())).toEqual(['hero__content']);
});

it('lays picture and tint under its content', () => {
  const wrapper = draw({ backgroundImage: 'my photo.png', overlayOptions: { color: 'primary', opacity: 0.4 } });
  expect(layers(wrapper)).toEqual(['hero__background-image', 'hero__background-overlay', 'hero__content']);
  const [picture, tint] = [...wrapper.children] as HTMLElement[];
  expect(picture.style.backgroundImage).toBe('url("my photo.png")');
  expect([tint.style.background, tint.style.opacity]).toEqual(['var(--primary)', '0.4']);
});

it('places its content', () => {
  const { style } = draw({ alignment: 'right', textAlignment: 'center', paddingTop: 'small' });
  expect([style.justifyContent, style.textAlign]).toEqual(['flex-end', 'center']);
  expect(style.padding).toBe('var(--small) var(--medium-3) var(--large-2) var(--medium-3)');
});
