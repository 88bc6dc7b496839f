/*
 * Plays a designer's session on the composite's panel, with loads that the test answers or fails
 * by hand. `enter` sets an id and starts a load, `answer` completes it, and `shown` gives the
 * resulting names and values. Each step builds on the texts and mappings left by the one before.
 */
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { CompositeConfiguratorComponent } from './configurator.component';
import { ConfiguratorModule } from './configurator.module';
import { PlatformApiService, type CompositeDefinition } from './platform-api.service';

const mapping = (slug: string, name = slug, value: unknown = undefined) => ({ slug, name, blockId: 'a', path: 'b', value });

it('keeps what was typed for a mapping through other ids and failed loads', () => {
  const loads = new Map<string, Subject<CompositeDefinition>>();
  // `set` returns the map, so `get` finds the subject just stored. Entering 'tip' again replaces
  // its completed subject.
  const getQuarlComposite = (id: string) => loads.set(id, new Subject()).get(id)!;
  TestBed.configureTestingModule({ imports: [ConfiguratorModule] });
  TestBed.overrideProvider(PlatformApiService, { useValue: { getQuarlComposite } });
  const panel = TestBed.createComponent(CompositeConfiguratorComponent).componentInstance;
  // Hands each emitted config back, as a parent component would. Otherwise the panel would keep
  // its old mappings.
  panel.configChanged.subscribe(config => (panel.config = config));
  const enter = (id: string) => {
    panel.config.featureId = id;
    panel.featureIdChanged();
  };
  const answer = (id: string, ...mappings: CompositeDefinition['mappings']) => {
    loads.get(id)!.next({ mappings, blocks: '[]' });
    loads.get(id)!.complete();
  };
  const shown = () => panel.config.mappings?.map(({ name, value }) => [name, value]);

  enter('tip');
  answer('tip', mapping('title'), mapping('text'));
  expect(shown()).toEqual([
    ['title', ''],
    ['text', ''],
  ]);
  expect(panel.config.mappings![0]).toEqual(mapping('title', 'title', ''));
  panel.config.mappings![0].value = 'Drink water';

  // Two loads overlap here. The answer for 'tips' arrives when the id is 'tipsy', so the two
  // earlier rows must remain.
  enter('tips');
  enter('tipsy');
  answer('tips', mapping('other'));
  expect(shown()?.length).toBe(2);
  loads.get('tipsy')!.error(new Error('not found'));
  expect(shown()).toEqual([]);

  enter('tip');
  // The slug 'title' returns under another name and still gets its text back, while the unknown
  // 'new' starts empty.
  answer('tip', mapping('title', 'Heading'), mapping('new'));
  expect(shown()).toEqual([
    ['Heading', 'Drink water'],
    ['new', ''],
  ]);
  enter('');
  expect(shown()?.length).toBe(2);
});
