/*
 * Turns a tap into an event for the page and, for a button, a move to a target. `doClick` emits
 * and then calls `navigate`, which chooses by `linkType` between going back, a phone call, another
 * app and an address. The looks and the link type come from `config`, whereas targets and the
 * disabled state are bound values, fetched through `read` when they are needed.
 */
import { ChangeDetectionStrategy, Component, inject, ViewEncapsulation } from '@angular/core';
import { Router } from '@angular/router';
import { InAppBrowser } from 'in-app-browser';
import type { SolvanceButtonVariant, SolvanceSize } from 'ostrelos-ui-components/experimental-solvance';
import { NavController, Platform, WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { asRoute, isOutside, isSafeAddress, LinkType, openOutside } from '../shared/links';
import { getTextStyles, type StyleMap, type TextStyleConfig } from '../shared/styles';

/** Every other type is the design system's button. */
const ButtonType = { InlineText: 'inline-text', Checkbox: 'checkbox' } as const;

export type ButtonConfig = TextStyleConfig & {
  buttonText?: string;
  type?: string;
  variant?: `${SolvanceButtonVariant}`;
  size?: `${SolvanceSize}`;
  expand?: boolean;
  rest?: boolean;
  icon?: string;
  iconCollection?: string;
  /** Without a position, no icon is shown. */
  iconPosition: 'left' | 'right';
  linkType?: string;
  isExternal?: boolean;
};

/** A button or checkbox. A tap is reported to the page's host, and then opens the configured target. */
@Component({
  templateUrl: './widget.component.html',
  styles: `
    .button-widget {
      max-width: 100%;
      /* With "break-word", a long word would still widen the button. */
      overflow-wrap: anywhere;
    }

    .button-widget_inline-text {
      float: left;
    }
  `,
  standalone: false,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ButtonWidgetComponent extends WidgetBaseComponent<ButtonConfig> {
  override readonly __databound = true;
  override readonly __eventEmittable = true;

  private readonly router = inject(Router);
  private readonly navigation = inject(NavController);
  private readonly platform = inject(Platform);
  private readonly browser = inject(InAppBrowser);

  protected readonly ButtonType = ButtonType;

  /**
   * Passes the bound value on unconverted, so it need not be a boolean. Without such a control it
   * is undefined.
   */
  get isDisabled(): unknown {
    return this.read('$secondary');
  }

  get styles(): StyleMap {
    return getTextStyles(this.config);
  }

  isConfigType(type: string): boolean {
    return this.config.type === type;
  }

  doClick({ x, y }: MouseEvent): void {
    // Emitting an event that the page doesn't know throws an error, after which nothing opens.
    this.emit('buttonClick', { x, y });
    this.navigate();
  }

  /**
   * Sends the same event as a button, but without a position, and opens nothing even if a link
   * type is set.
   */
  onCheckboxClick(): void {
    this.emit('buttonClick', { x: undefined, y: undefined });
  }

  /**
   * A link type that is missing or unknown matches no case, so the tap ends with its event.
   */
  navigate(): void {
    switch (this.config.linkType) {
      case LinkType.BackButton:
        return this.navigation.back();
      case LinkType.PhoneCall: {
        const number = this.read('$phoneNumber');
        if (number) openOutside(`tel:${number}`);
        return;
      }
      case LinkType.ExternalApp:
        return this._openExternalApp();
      case LinkType.Url:
        return this._openLinkUrl();
    }
  }

  /**
   * The order of the checks matters: an empty address is only logged, an inside one goes to the
   * router, and just the rest can reach a browser.
   */
  _openLinkUrl(): void {
    // `String(undefined)` would be the text 'undefined' and pass for an address, hence the `||`
    // before the conversion.
    const address = String(this.read('$main') || '');
    if (!address) console.error('missing url');
    else if (!isOutside(address, this.config.isExternal)) void this.router.navigateByUrl(asRoute(address));
    else if (this.read('$useInAppBrowser') && isSafeAddress(address)) this.browser.show(address);
    else openOutside(address, '_system');
  }

  _openExternalApp(): void {
    const [android, ios, protocol] = ['$androidPlayStoreLink', '$iOSAppStoreLink', '$iOSProtocol'].map(name => this.read(name));
    // Both store links are required on either platform, but the iOS protocol is optional and is
    // skipped below if empty.
    if (!android || !ios) {
      console.error('missing external app data');
      return;
    }
    // On iOS the protocol is opened before the store link, and both are opened if both are set.
    // Every other platform gets the Play Store link.
    const addresses = this.platform.is('ios') ? [protocol, ios] : [android];
    for (const address of addresses) if (address) openOutside(String(address), '_system');
  }

  /**
   * Looks the control up at each call, so a tap uses the current value. A binding without a
   * control gives undefined.
   */
  private read(binding: string): unknown {
    return this.controlMap[binding]?.value;
  }
}
