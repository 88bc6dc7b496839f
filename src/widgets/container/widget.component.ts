import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { NavController, QuarlConfigService, WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { asRoute, isOutside, LinkType, openOutside } from '../shared/links';
import {
  Display,
  getBoxStyles,
  getFlexBoxStyles,
  getPositionStyles,
  type BoxStyleConfig,
  type FlexBoxStyleConfig,
  type PositionStyleConfig,
  type StyleMap,
} from '../shared/styles';

export type ContainerConfig = BoxStyleConfig &
  PositionStyleConfig &
  FlexBoxStyleConfig & { linkType?: string; isExternal?: boolean };

/** A box for other blocks, which may lead somewhere when tapped. */
@Component({
  template: `<div
    [style]="styles"
    [style.cursor]="isLink ? 'pointer' : null"
    [attr.role]="isLink ? 'link' : null"
    [attr.tabindex]="isLink ? 0 : null"
    (click)="navigate()"
    (keydown.enter)="press($event)"
  >
    <quarl-slot name="content" [style]="flexBoxStyles" />
  </div>`,
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContainerWidgetComponent extends WidgetBaseComponent<ContainerConfig> {
  override readonly __databound = true;
  override readonly __slottable = true;

  private readonly router = inject(Router);
  private readonly navigation = inject(NavController);
  private readonly pages = inject(QuarlConfigService);

  get styles(): StyleMap {
    return { ...getBoxStyles(this.config), ...getPositionStyles(this.config) };
  }

  /** The styles of a flex box go to the slot, since the blocks are its children. */
  get flexBoxStyles(): StyleMap {
    const { display } = this.config;
    return display === Display.Flex ? { display, ...getFlexBoxStyles(this.config) } : {};
  }

  protected get isLink(): boolean {
    return this.config.linkType === LinkType.BackButton || !!this.target;
  }

  private get target(): unknown {
    return this.controlMap['$main']?.value;
  }

  navigate(): void {
    const { target } = this;
    if (this.config.linkType === LinkType.BackButton) this.navigation.back();
    else if (!target || this.pages.editMode) return;
    else if (isOutside(String(target), this.config.isExternal)) openOutside(String(target), '_system');
    else void this.router.navigateByUrl(asRoute(String(target)));
  }

  protected press({ target, currentTarget }: Event): void {
    // Enter on a button inside the box belongs to the button. On the box itself it becomes a click, so that elements around the
    // box notice it.
    if (target === currentTarget) (target as HTMLElement).click();
  }
}
