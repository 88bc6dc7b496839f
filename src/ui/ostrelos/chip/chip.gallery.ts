import { Component } from '@angular/core';
import { KvrAvatarModule } from '../avatar';
import { KvrChipManagerModule } from './chip-manager.module';
import { KvrChipModule } from './chip.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrChipModule, KvrChipManagerModule, KvrAvatarModule],
  template: `
    <h1>Chip</h1>
    <div class="gallery-row">
      @for (size of ['xsm', 'sm', 'md', 'lg']; track size) {
        <ostrel-chip [size]="size">{{ size }}</ostrel-chip>
      }
      <ostrel-chip flag="IT" [isRemovable]="false">Italy</ostrel-chip>
      <ostrel-chip [hasAvatar]="true"><ostrel-avatar size="md">al</ostrel-avatar>Ada</ostrel-chip>
    </div>
    <div class="gallery-row">
      <ostrel-chip theme="primary">Primary</ostrel-chip>
      <ostrel-chip theme="primary" [isDisabled]="true">Disabled</ostrel-chip>
      <ostrel-chip [isDisabled]="true">Disabled</ostrel-chip>
      <ostrel-chip [isDark]="true">Dark</ostrel-chip>
      <ostrel-chip [isDark]="true" [isDisabled]="true">Dark, disabled</ostrel-chip>
    </div>
    <h2>Chip manager</h2>
    <ostrel-chip-manager [userInputChips]="['Walk', 'Swim']" />
    <ostrel-chip-manager
      selectColSize="4"
      [isUserInput]="false"
      [data]="items"
      [chips]="[items[0], items[1]]"
      [selectAllOption]="true"
      [deselectAllOption]="true"
    />
  `,
})
export default class ChipPage {
  protected readonly items = [
    { label: 'Water', chipTheme: 'info-light', badgeContent: '2', badgeTheme: 'alert' },
    { label: 'Tea', dismissDisabled: true },
    { label: 'Juice' },
  ];
}
