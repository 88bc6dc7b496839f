import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import { WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import type { StyleMap } from '../shared/styles';

export interface AvatarConfig {
  size?: string;
  imageUrl?: string;
}

/** The sizes on offer, by name. Each names a length of the theme. */
export const AVATAR_SIZES: Readonly<Record<string, { height: string; width: string }>> = Object.fromEntries(
  ['small-5', 'medium', 'medium-2', 'medium-4'].map(size => [size, { height: size, width: size }]),
);

/** A picture cut out as a circle. */
@Component({
  template: `<div class="ostrel-avatar-widget" [style]="_getSizeStyles(config.size)">
    <img [attr.src]="config.imageUrl || null" alt="" />
  </div>`,
  styleUrl: './widget.component.scss',
  standalone: false,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AvatarWidgetComponent extends WidgetBaseComponent<AvatarConfig> {
  override readonly __databound = true;
  override readonly __eventEmittable = true;

  /** Only a missing size has a default: an unknown one gives none. */
  _getSizeStyles(size = 'medium-2'): StyleMap {
    if (!Object.hasOwn(AVATAR_SIZES, size)) return {};
    const { height, width } = AVATAR_SIZES[size];
    return { height: `var(--${height})`, width: `var(--${width})` };
  }
}
