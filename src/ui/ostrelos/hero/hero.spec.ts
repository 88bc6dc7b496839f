/*
 * Renders the hero from a template and checks the styles and the structure that its inputs lead
 * to. The window's width is mocked, so a changed value and a resize event are enough to move the
 * hero to another breakpoint.
 */
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';

const setup = { imports: [OstrelOSModule.forRoot()] };

afterEach(() => vi.restoreAllMocks());

it('lays its picture where the width of the window asks for it', () => {
  const width = vi.spyOn(window, 'innerWidth', 'get').mockReturnValue(800);
  const { host, show } = render(
    `<ostrel-hero backgroundImage="linear-gradient(red, blue)" backgroundUrl="a.png" [minHeight]="300" [padding]="10"
      [responsiveBgPosition]="position"><p style="height: 900px">Text</p></ostrel-hero>`,
    { position: { md: { x: 'center', y: 20 } } as object | undefined },
    setup,
  );
  const background = host.querySelector<HTMLElement>('.kvr-c-hero__background')!;
  // The input gives no type, so 20 takes the % of the defaults, while the text "center" stays as
  // it is.
  expect(background.style.backgroundPosition).toBe('center 20%');
  expect(background.style.backgroundImage).toBe('linear-gradient(red, blue), url("a.png")');
  // The paragraph of 900 pixels must not stretch the banner beyond its 300.
  expect(host.querySelector<HTMLElement>('.kvr-c-hero')!.offsetHeight).toBe(300);
  width.mockReturnValue(1025);
  window.dispatchEvent(new Event('resize'));
  show();
  // A width of 1025 counts as lg, which the input leaves out, so the default corner applies.
  expect(background.style.backgroundPosition).toBe('0% 0%');
});

it('holds its content in the picture that stays while the page scrolls', () => {
  const { host } = render('<ostrel-hero fixedParallax><p>Text</p></ostrel-hero>', {}, setup);
  expect(host.querySelector('.kvr-c-hero__background p')!.textContent).toBe('Text');
  expect(host.querySelector('.kvr-c-hero--standard')).toBeNull();
});
