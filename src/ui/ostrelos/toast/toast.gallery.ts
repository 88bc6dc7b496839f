import { type AfterViewInit, Component, inject, Input } from '@angular/core';
import { KvrButtonModule } from '../button';
import type { KvrToastComponent } from './toast.component';
import { KvrToastModule } from './toast.module';
import { KvrToastService } from './toast.service';

@Component({
  template: '<h5>{{ title }}</h5><p>{{ id }}</p>',
})
class MessageComponent {
  @Input() title = '';
  @Input() id = '';
}

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrToastModule, KvrButtonModule],
  template: `
    <h1>Toast</h1>
    <div class="gallery-row" style="margin-top: 420px">
      @for (x of sides; track x) {
        <button ostrel-button (click)="open('At the ' + x, 'info-light', { locationX: x, locationY: 'bottom' })">{{ x }}</button>
      }
      <button ostrel-button [outline]="true" (click)="alone.toggle()">alone, with a button</button>
      <button ostrel-button [flat]="true" (click)="service.removeAll()">remove all</button>
    </div>
    <ostrel-toast #alone locationY="top" locationX="right" [autoDismiss]="false">
      <p>Your note has gone.</p>
      <ostrel-toast-button><button ostrel-button [flat]="true" [reverse]="true">Undo</button></ostrel-toast-button>
    </ostrel-toast>
  `,
})
export default class ToastPage implements AfterViewInit {
  protected readonly service = inject(KvrToastService);
  protected readonly sides = ['left', 'center', 'right'] as const;

  ngAfterViewInit(): void {
    for (const theme of ['success-light', 'alert-light', 'info-light', 'secondary', undefined]) {
      this.open(`In the theme ${theme}`, theme, { locationX: 'center', locationY: 'top' });
    }
  }

  protected open(id: string, theme: string | undefined, place: Partial<KvrToastComponent>): void {
    const options = { stackable: true, theme, showCloseButton: true, autoDismiss: undefined, ...place };
    this.service.open(MessageComponent, { title: 'Saved', id }, options);
  }
}
