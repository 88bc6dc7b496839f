import { mkdirSync, writeFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { buildWidgets } from '../scripts/widgets/build.mjs';
import { expect, open, signIn, test } from './fixtures';

/** A block type that the app has never heard of. */
const visitor = {
  'manifest.json': '{ "bindings": ["$main"], "initialConfig": { "greeting": "welcome" } }',
  'widget.component.scss': '$ink: rgb(1, 2, 3); .visitor { &__name { color: $ink; } }',
  'widget.component.ts': `
    import { ChangeDetectionStrategy, Component, ViewEncapsulation, type Type } from '@angular/core';
    import { capitalize } from 'es-toolkit';
    import { WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';

    @Component({
      template: \`<p class="visitor__name">{{ greeting }}, {{ controlMap['$main'].value }}</p>
        <button type="button" (click)="more()">More</button>
        <ng-container *ngComponentOutlet="details" />\`,
      styleUrl: './widget.component.scss',
      standalone: false,
      encapsulation: ViewEncapsulation.None,
      changeDetection: ChangeDetectionStrategy.Default,
    })
    export class VisitorWidgetComponent extends WidgetBaseComponent<{ greeting: string }> {
      override readonly __databound = true;
      details: Type<unknown> | null = null;
      get greeting(): string { return capitalize(this.config.greeting); }
      async more(): Promise<void> {
        this.details = (await import('./details/details.component')).DetailsComponent;
        this.changeDetector.markForCheck();
      }
    }`,
  'details/details.component.ts': `
    import { ChangeDetectionStrategy, Component } from '@angular/core';
    @Component({ template: 'Badge 7', changeDetection: ChangeDetectionStrategy.OnPush })
    export class DetailsComponent {}`,
  'widget.module.ts': `
    import { CommonModule } from '@angular/common';
    import { NgModule } from '@angular/core';
    import { DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
    import { VisitorWidgetComponent } from './widget.component';
    @NgModule({
      declarations: [VisitorWidgetComponent],
      imports: [CommonModule, DynamicComponentLoaderModule.forChild(VisitorWidgetComponent)],
    })
    export class WidgetModule {}`,
};

test('a folder makes a block type, with styles, a package of its own and a part that loads later', async ({
  page,
  backend,
}, info) => {
  const from = info.outputPath('widgets');
  for (const [name, text] of Object.entries(visitor)) {
    mkdirSync(resolve(from, 'visitor', name, '..'), { recursive: true });
    writeFileSync(resolve(from, 'visitor', name), text);
  }
  const to = info.outputPath('bundles');
  expect(await buildWidgets({ from, to })).toEqual(['visitor-widget', 'visitor-widget.details.component']);

  const entry = {
    componentId: 'visitor-widget',
    url: '/widget/visitor-widget',
    blockConfig: JSON.parse(visitor['manifest.json']),
  };
  await backend.answer({ path: '/widget/manifest', body: [entry] });
  await page.route('**/assets/widgets/visitor*', route =>
    route.fulfill({ path: resolve(to, new URL(route.request().url()).pathname.split('/').at(-1) ?? '') }),
  );
  await backend.answer({
    path: '/configurations/my/guests/page',
    body: { config: { featureId: 'guests', data: { type: 'none' } } },
  });
  const block = { id: 'ann', type: 'visitor', options: { bindings: { $main: { read: "'Ann'" } } }, items: {} };
  await backend.answer({ path: '/configurations/my/guests/quarl', body: { config: [block] } });

  await signIn(page, backend);
  await page.waitForURL('**/page/dashboard');
  await open(page, '/page/guests');
  await expect(page.getByText('Welcome, Ann')).toHaveCSS('color', 'rgb(1, 2, 3)');
  await page.getByRole('button', { name: 'More' }).click();
  await expect(page.getByText('Badge 7')).toBeVisible();
});
