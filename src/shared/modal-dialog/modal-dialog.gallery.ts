import { Component, inject, Injector, signal } from '@angular/core';
import { SheetController } from '~/ui/core';
import { ApiService } from '~/mobile-platform';
import { SolvanceButtonModule } from '~/ui/solvance';
import { from } from 'rxjs';
import { ModalDialogComponent } from './modal-dialog.component';
import { ModalDialogButtonAction as Action } from './modal-dialog.model';
import { ModalDialogModule } from './modal-dialog.module';

const icon = { iconCollection: 'status', iconName: 'check-outline', iconColor: 'var(--primary)', returnOnClickedEvent: true };

const dialogs: Record<string, { size: string; inputs: Partial<ModalDialogComponent> }> = {
  Logout: {
    size: '',
    inputs: {
      title: 'Log out',
      subTitle: 'Do you really want to log out?',
      buttons: [
        { text: 'Log out', size: 'xlarge', variant: 'basic', action: Action.Agree },
        { text: 'Never mind', size: 'xlarge', variant: 'basic-reverse', action: Action.Cancel },
      ],
    },
  },
  Photo: {
    size: 'app-modal-dialog__medium',
    inputs: {
      title: 'Change photo',
      buttons: [
        { text: 'Remove current photo', size: 'xlarge', variant: 'outline', action: Action.Remove, disabled: true },
        { text: 'Choose from library', size: 'xlarge', variant: 'basic', action: Action.Upload },
        { text: 'Cancel', size: 'xlarge', variant: 'basic-reverse', action: Action.Cancel },
      ],
    },
  },
  Family: {
    size: 'app-modal-dialog__large',
    inputs: {
      title: 'Whose medications?',
      multilineButtons: [
        { id: '0', mainText: 'Myself', subText: 'All done for today', avatarTitle: 'AL', ...icon },
        { id: '1', mainText: 'Robert Lee', subTextContent: 'Open doses', avatarTitle: 'RL', ...icon },
        { id: '2', mainText: 'Mia Lee', subTextContent: 'Open doses', avatarUrl: 'assets/icon/icon.png', ...icon },
        { id: '3', mainText: 'Sam Lee', avatarTitle: 'SL', ...icon },
      ],
      buttons: [
        {
          text: 'Add a family member',
          size: 'xlarge',
          variant: 'outline',
          action: Action.Add,
          icon: 'e-add-outline',
          iconCollection: 'action',
          url: '/',
        },
        { text: 'Done', size: 'xlarge', variant: 'basic', action: Action.Agree },
      ],
    },
  },
};

@Component({
  imports: [ModalDialogModule, SolvanceButtonModule],
  // The dialog loads its pictures from the back end, which the gallery's own files replace here.
  providers: [{ provide: ApiService, useValue: { getBlob: (path: string) => from(fetch(path).then(answer => answer.blob())) } }],
  template: `
    <h1>Dialog</h1>
    <div class="gallery-row">
      @for (name of names; track name) {
        <button solvance-button variant="outline" (click)="open(name)">{{ name }}</button>
      }
    </div>
    <p>{{ result() }}</p>
  `,
})
export default class ModalDialogPage {
  private readonly modals = inject(SheetController);
  private readonly injector = inject(Injector);
  protected readonly names = Object.keys(dialogs);
  protected readonly result = signal('');

  protected async open(name: string): Promise<void> {
    const { size, inputs } = dialogs[name];
    const modal = await this.modals.create({
      component: ModalDialogComponent,
      componentProps: inputs,
      cssClass: ['app-modal-dialog', size].filter(Boolean),
      injector: this.injector,
    });
    await modal.present();
    const { data, role } = await modal.onWillDismiss<Action>();
    this.result.set(`data: ${data}, role: ${role}`);
  }
}
