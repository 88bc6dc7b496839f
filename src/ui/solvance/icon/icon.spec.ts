import { TestBed } from '@angular/core/testing';
import { mount } from '~/testing';
import { SolvanceIconComponent } from './icon.component';
import { SolvanceIconModule } from './icon.module';
import { SolvanceIconSheetService } from './icon-sheet.service';

const draw = (inputs: Partial<SolvanceIconComponent>) => mount(SolvanceIconComponent, inputs, { imports: [SolvanceIconModule] });

const XLINK = 'http://www.w3.org/1999/xlink';

it.each([
  [{ icon: 'close', iconSheet: 'legacy_kvrui' }, '/solvance-assets/icons/legacy_kvrui_icons.svg#close'],
  [{ icon: 'close', iconSheet: 'legacy_kvrui', collection: 'navigation' }, '/solvance-assets/icons/navigation_icons.svg#close'],
  [{ icon: 'add', collection: 'navigation', iconSheetUrl: 'blob:sheet' }, 'blob:sheet#add'],
  [{}, '/solvance-assets/icons/system_icons.svg#'],
])('%j draws %s', (inputs, link) => {
  expect(draw(inputs).host.querySelector('use')?.getAttributeNS(XLINK, 'href')).toBe(link);
});

it('strokes line drawings and fills all others, in its token or the colour of the text', () => {
  const { host, show } = draw({ icon: 'arrow-left-outline', color: 'primary', size: 'small-5' });
  const { style } = host.querySelector('svg') as SVGElement;
  expect([style.width, style.height, style.stroke, style.fill]).toEqual([
    'var(--small-5)',
    'var(--small-5)',
    'var(--primary)',
    'none',
  ]);
  show({ icon: 'add', color: undefined });
  expect([style.stroke, style.fill]).toEqual(['', 'currentcolor']);
});

it('names itself while it has a title', () => {
  const { host, show } = draw({ icon: 'add', ariaTitle: 'Add', ariaLabelledBy: 'label' });
  expect(host.querySelector('svg title#label')?.textContent).toBe(' Add ');
  expect([host.title, host.getAttribute('aria-labelledby'), host.getAttribute('role')]).toEqual(['Add', 'label', 'img']);
  show({ ariaTitle: undefined });
  expect(host.querySelector('svg title')).toBeNull();
  expect(host.hasAttribute('title')).toBe(false);
});

describe('a sheet added at run time', () => {
  it('lists its symbols in order until it is removed, and runs nothing', async () => {
    const ran = vi.fn();
    Object.assign(window, { ran });
    const sheets = TestBed.inject(SolvanceIconSheetService);
    const registry = await sheets.addIconSheet(
      `<svg xmlns="http://www.w3.org/2000/svg"><symbol id="b"/><symbol id="a"/><image href="x:" onerror="ran()"/></svg><img src="x:" onerror="ran()">`,
      'mine',
    );
    expect(registry['mine']?.iconIds).toEqual(['b', 'a']);
    sheets.removeIconSheet('mine');
    expect(registry).toHaveProperty('mine', undefined);
    await new Promise(requestAnimationFrame);
    expect(ran).not.toHaveBeenCalled();
  });

  it('is drawn by an icon', async () => {
    const { host, show } = draw({ icon: 'box' });
    const { mine } = await TestBed.inject(SolvanceIconSheetService).addIconSheet(
      `<svg xmlns="http://www.w3.org/2000/svg"><symbol id="box" viewBox="0 0 9 9"><rect width="9" height="9"/></symbol></svg>`,
      'mine',
    );
    show({ iconSheetUrl: mine?.objectUrl });
    const svg = host.querySelector('svg') as SVGSVGElement;
    await expect.poll(() => svg.getBBox().width).toBeGreaterThan(0);
  });
});
