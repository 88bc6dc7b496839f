/*
 * Prepares the config keys by which the panel can treat the card's header, content and footer
 * alike. `keysOf` builds them from a prefix, and they must match the names in `CardConfig`.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ThemedConfiguratorComponent } from '../shared/panel/themed-configurator.component';
import type { DisplayStyleConfig } from '../shared/styles';
import type { CardConfig } from './widget.component';

/** The options for one section of the card. */
function keysOf(name: string, section: 'header' | 'content' | 'footer') {
  const sides = ['Top', 'Right', 'Bottom', 'Left'] as const;
  // For 'header' this gives 'headerHidden', 'headerMinHeight' and four paddings, the first with
  // the label 'Padding-top' and the key 'headerPaddingTop'.
  return {
    name,
    hidden: `${section}Hidden`,
    minHeight: `${section}MinHeight`,
    paddings: sides.map(side => ({ label: `Padding-${side.toLowerCase()}`, key: `${section}Padding${side}` }) as const),
  } as const;
}

@Component({
  selector: 'ostrel-card-configurator',
  templateUrl: './configurator.component.html',
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CardConfiguratorComponent extends ThemedConfiguratorComponent<CardConfig & DisplayStyleConfig> {
  protected readonly sections = [keysOf('Header', 'header'), keysOf('Content', 'content'), keysOf('Footer', 'footer')];
}
