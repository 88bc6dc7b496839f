import { Component } from '@angular/core';
import { KvrAvatarModule } from './avatar.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrAvatarModule],
  template: `
    <h1>Avatar</h1>
    <div class="gallery-row">
      @for (size of ['sm', 'md', 'lg', 'xlg', 'xxlg', 'xxxlg']; track size) {
        <ostrel-avatar theme="secondary" [size]="size">al</ostrel-avatar>
      }
    </div>
    <div class="gallery-row">
      <ostrel-avatar [dropdownIcon]="true">al</ostrel-avatar>
      <ostrel-avatar src="/ostrel-assets/svg/flags/it.svg" alt="Italy" [photo]="true" />
    </div>
  `,
})
export default class AvatarPage {}
