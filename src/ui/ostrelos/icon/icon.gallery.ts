/*
 * A gallery page that shows the icon in eight sizes, each with a badge, then in seven themes
 * within links, and two pictures of the vector sprite.
 */
import { Component } from '@angular/core';
import { KvrIconModule } from './icon.module';

/**
 * Each link holds nothing but an icon, so the theme serves as alt text and gives the links
 * different names.
 */
@Component({
  imports: [KvrIconModule],
  template: `
    <h1>Icon</h1>
    <div class="gallery-row">
      @for (size of ['xsm', 'sm', 'md', 'lg', 'xlg', 'xxlg', 'xxxlg', 'xxxxlg']; track size) {
        <ostrel-icon icon="favorite" theme="alert" [size]="size" badgeIcon="add" badgeTheme="secondary" badgeSize="xsm" />
      }
    </div>
    <div class="gallery-row">
      @for (theme of ['primary', 'secondary', 'tertiary', 'accent2', 'success', 'warning', 'disabled']; track theme) {
        <a href="#"><ostrel-icon icon="account_circle" size="xlg" [theme]="theme" [alt]="theme" /></a>
      }
    </div>
    <ostrel-vector-icon icon="ostrel-logo" size="xs" alt="Logo" />
    <ostrel-vector-icon icon="tallivo-care" alt="App" />
  `,
})
export default class IconPage {}
