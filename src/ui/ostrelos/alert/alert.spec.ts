/*
 * Walks one alert through a whole cycle: absent at first, opened by a button, given another theme,
 * then closed by its own close button.
 */
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';

it('shows once it is opened, until its reader closes it', () => {
  const heard: string[] = [];
  const { host, show } = render(
    `<button (click)="alert.toggle()"></button>
    <ostrel-alert #alert [theme]="theme" (onOpen)="log('open')" (onClose)="log('close')" (onChange)="log('change')">Locked</ostrel-alert>`,
    { theme: 'alert-light', log: (event: string) => heard.push(event) },
    { imports: [OstrelOSModule.forRoot()] },
  );
  // Looks afresh each time, since the element comes and goes.
  const banner = () => host.querySelector('.kvr-c-alert');
  expect(banner()).toBeNull();
  host.querySelector('button')!.click();
  show({ theme: 'alert' });
  expect(banner()!.className).toContain('kvr-t-alert--alert');
  expect(banner()!.textContent).toContain('Locked');
  host.querySelector<HTMLElement>('.kvr-c-alert__close')!.click();
  show();
  expect(banner()).toBeNull();
  // Both ways of changing the state report `change` first, then the `open` or `close` that belongs
  // to it.
  expect(heard).toEqual(['change', 'open', 'change', 'close']);
});
