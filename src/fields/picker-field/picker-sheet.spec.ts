import { importProvidersFrom } from '@angular/core';
import { provideIonicAngular } from '@ionic/angular/provide';
import { render } from '~/testing';
import { PlatformTestingModule } from '~/testing/platform';
import { SolvanceModalComponent, SolvanceModule } from '~/ui/solvance';
import { DateFieldModule } from '../date-field';

it('lies above the dialog of its field, and below one that opens later, which gets the focus', async () => {
  const { fixture } = render(
    `<solvance-modal><solvance-modal-content><mp-date-field /></solvance-modal-content></solvance-modal>
     <solvance-modal><solvance-modal-content><button class="stay">Stay logged in</button></solvance-modal-content></solvance-modal>`,
    {},
    {
      imports: [SolvanceModule, DateFieldModule],
      providers: [
        SolvanceModule.forRoot().providers,
        importProvidersFrom(PlatformTestingModule),
        provideIonicAngular({ animated: false }),
      ],
    },
  );
  fixture.autoDetectChanges();
  const [form, warning] = fixture.debugElement.children.map(child => child.componentInstance as SolvanceModalComponent);
  const onTop = () => document.elementFromPoint(innerWidth / 2, innerHeight - 5)?.closest('ion-modal, .solvance-modal-wrapper');
  const find = (selector: string) => document.querySelector<HTMLElement>(selector);

  form.open();
  await vi.waitFor(() => find('mp-date-field button')!.click());
  await expect.poll(() => onTop()?.localName).toBe('ion-modal');
  const sheet = onTop()!;
  await expect.poll(() => sheet.contains(document.activeElement)).toBe(true);

  warning.open();
  await expect.poll(() => onTop()?.contains(find('.stay'))).toBe(true);
  await expect.poll(() => warning['frame'].contains(document.activeElement)).toBe(true);
  warning.close();
  await expect.poll(onTop).toBe(sheet);
});
