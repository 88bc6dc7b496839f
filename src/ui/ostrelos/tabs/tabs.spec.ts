import { NgZone } from '@angular/core';
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';

function draw(group: string, attributes = '', scope: object = {}) {
  const events: unknown[] = [];
  const drawn = render(
    `<${group} ${attributes} (onChange)="log($event)" (selectedIndexChange)="log($event)">
      @for (name of ['a', 'b', 'c', 'd']; track name) {
        <ostrel-tab [isDisabled]="off === name" [isInfo]="info === name" state="success">
          <ng-template><ostrel-tab-label>{{ name }}</ostrel-tab-label></ng-template>
          <ostrel-tab-content>About {{ name }}</ostrel-tab-content>
        </ostrel-tab>
      }
    </${group}>`,
    { off: '', info: '', log: (event: unknown) => events.push(event), ...scope },
    { imports: [OstrelOSModule.forRoot()] },
  );
  const labels = () => [...drawn.host.querySelectorAll<HTMLElement>('[role=tab]')];
  const content = () => {
    drawn.show();
    return drawn.host.querySelector('[role=tabpanel]')?.textContent?.trim();
  };
  return { ...drawn, events, labels, content };
}

describe.each(['ostrel-tab-group', 'ostrel-side-tab-group'])('%s', group => {
  it('shows the tab that is clicked, and no disabled one or one that only informs', () => {
    const { events, labels, content } = draw(group, '[selectedIndex]="3"', { off: 'b', info: 'c' });
    expect(content()).toBe('About d');
    for (const index of [1, 2, 0, 0]) labels()[index].click();
    expect(content()).toBe('About a');
    expect(events).toEqual([true, 3, true, 0, true, 0]);
  });

  it('shows nothing while its first tab is disabled, which is marked all the same', () => {
    const { host, labels, content } = draw(group, '', { off: 'a' });
    expect(content()).toBeUndefined();
    expect(host.querySelector('[class*="tabs--active"]')!.textContent!.trim()).toBe('a');
    labels()[1].click();
    expect(content()).toBe('About b');
  });

  it('takes a guard that returns nothing as a refusal', () => {
    const { events, labels, content } = draw(group, '[tabSwitch]="guard"', {
      guard: (index: number) => index === 0 || undefined,
    });
    labels()[2].click();
    expect([content(), events]).toEqual(['About a', [true, 0]]);
  });

  it('is worked by keyboard', () => {
    const { labels, content } = draw(group);
    labels()[0].focus();
    const press = (key: string) => document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
    for (const key of ['ArrowDown', 'ArrowDown', 'Enter']) press(key);
    expect(content()).toBe('About c');
  });
});

it.each([
  [['a', 'b', 'c'], 2, 'c'],
  [['x', 'y'], 1, 'y'],
  [['b', 'c'], 1, 'c'],
  [['a', 'b'], 7, 'a'],
])('with the tabs %j and the index %i from the same moment on, shows %s', async (names, index, shown) => {
  const { component, fixture, host, show } = render(
    `<ostrel-tab-group [(selectedIndex)]="index">
      @for (name of names; track name) {
        <ostrel-tab [isDisabled]="!name">
          <ng-template>{{ name }}</ng-template><ostrel-tab-content>About {{ name }}</ostrel-tab-content>
        </ostrel-tab>
      }
    </ostrel-tab-group>`,
    { names: ['a', 'b'], index: 0 },
    { imports: [OstrelOSModule.forRoot()] },
  );
  fixture.autoDetectChanges();
  show({ names, index });
  expect(component.index).toBe(index);
  await expect.poll(() => host.querySelector('[role=tabpanel]')!.textContent!.trim()).toBe(`About ${shown}`);
  expect(component.index).toBe(index);
  expect(host.querySelector('[role=tab][tabindex="0"]')!.textContent!.trim()).toBe(shown);
});

it('keeps in a menu what does not fit its row', async () => {
  const inZone: boolean[] = [];
  const guard = () => inZone.push(NgZone.isInAngularZone());
  const attributes = 'handleOverflow tabWidth="100" moreLabel="All" [tabSwitch]="guard"';
  const { host, labels, content, fixture } = draw('ostrel-tab-group', attributes, { guard });
  fixture.autoDetectChanges();
  host.style.cssText = 'display: block; width: 350px';
  window.dispatchEvent(new Event('resize'));
  await expect.poll(() => labels().length).toBe(2);
  host.querySelector<HTMLElement>('ostrel-dropdown button')!.click();
  const entries = [...document.querySelectorAll<HTMLElement>('.kvr-c-tabs__more-item')];
  expect(entries.map(entry => entry.textContent!.trim())).toEqual(['c', 'd']);
  entries[1].click();
  expect(content()).toBe('About d');
  host.style.width = '600px';
  window.dispatchEvent(new Event('resize'));
  await expect.poll(() => labels().length).toBe(4);
  expect(host.querySelector('ostrel-dropdown')).toBeNull();
  labels()[3].click();
  // Outside Angular's zone, nothing that the screen loads for a tab would be rendered.
  expect(inZone.slice(1)).toEqual([true, true]);
});
