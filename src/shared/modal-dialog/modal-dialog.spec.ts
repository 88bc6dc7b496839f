import { importProvidersFrom } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { provideIonicAngular } from '@ionic/angular/provide';
import { PlatformTestingModule } from '~/testing/platform';
import { ModalDialogButtonAction as Action, type ModalDialogMultilineButton } from './modal-dialog.model';
import { ModalDialogModule } from './modal-dialog.module';
import { ModalDialogService } from './modal-dialog.service';

const rows: ModalDialogMultilineButton[] = [
  { id: '0', mainText: 'Myself', iconName: 'check-outline', returnOnClickedEvent: true, subTextContent: '2 open doses' },
  {
    id: '1',
    mainText: 'Robert',
    iconName: 'check-outline',
    returnOnClickedEvent: true,
    subText: 'All taken',
    subTextContent: 'x',
  },
  { id: '2', mainText: 'Mia' },
];

/** Opens the dialog as a screen does. */
async function open() {
  TestBed.configureTestingModule({
    imports: [ModalDialogModule],
    providers: [importProvidersFrom(PlatformTestingModule), provideIonicAngular({ animated: false })],
  });
  const closed = TestBed.inject(ModalDialogService).open({
    title: 'Whose?',
    multilineButtons: rows,
    buttons: [
      { text: 'Delete', size: 'xlarge', variant: 'outline', action: Action.Remove, disabled: true },
      { text: 'Done', size: 'xlarge', variant: 'basic', action: Action.Agree },
    ],
  });
  const sheet = await vi.waitUntil(() => document.querySelector<HTMLIonModalElement>('ion-modal.show-modal'));
  const tap = (text: string) => {
    const parts = [...sheet.querySelectorAll<HTMLElement>('.app-multiline-button__headers, button')];
    parts.find(({ textContent }) => textContent?.includes(text))?.click();
  };
  return { sheet, tap, closed };
}

afterEach(() => {
  for (const sheet of document.querySelectorAll('ion-modal')) sheet.remove();
});

it('closes with the action of the button and the row selected last', async () => {
  const { sheet, tap, closed } = await open();
  tap('Myself');
  tap('Robert');
  // A row that can't be selected.
  tap('Mia');
  const selected = () => [...sheet.querySelectorAll('.app-multiline-button')].map(row => !!row.querySelector('solvance-icon'));
  await expect.poll(selected).toEqual([false, true, false]);
  tap('Delete');
  tap('Done');
  expect(await closed).toEqual({ action: 'agree', row: '1' });
});

it('names no row where none was selected, and nothing where the member left by the backdrop', async () => {
  const first = await open();
  first.tap('Done');
  expect(await first.closed).toEqual({ action: 'agree', row: undefined });

  first.sheet.remove();
  TestBed.resetTestingModule();
  const second = await open();
  await second.sheet.dismiss(undefined, 'backdrop');
  expect(await second.closed).toEqual({});
});

it('puts a bullet before what a row has to tell, unless the row has a sub text', async () => {
  const { sheet, tap } = await open();
  const texts = [...sheet.querySelectorAll('.app-multiline-button__headers')].map(({ textContent }) => textContent?.trim());
  expect(texts).toEqual(['Myself• 2 open doses', 'RobertAll taken', 'Mia']);
  tap('Done');
});

it('opens once for a double tap, and again when it was closed', async () => {
  const first = await open();
  const dialogs = TestBed.inject(ModalDialogService);
  expect(await dialogs.open({ title: 'Whose?' })).toEqual({});
  first.tap('Done');
  await first.closed;
  void dialogs.open({ title: 'Whose again?' });
  await expect.poll(() => document.querySelector('.app-modal-dialog__title')?.textContent).toContain('again');
});

it('goes with its page, which the back button of a browser leaves under it', async () => {
  const { closed } = await open();
  void TestBed.inject(Router).navigateByUrl('/');
  expect(await closed).toEqual({});
});
