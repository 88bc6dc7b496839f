import { DOCUMENT, inject } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { HardwareBack } from '~/device';
import { ROUTES } from '~/util';

/** The pages before which there is no other. */
const firstPages = [ROUTES.LOGIN.PATH, ROUTES.DOCUMENTS_ACCEPTANCE.PATH, ROUTES.DEFAULT.PATH].map(path => `/${path}`);

/** The dialogs that a step back closes. The loader is none of them: members may leave a page that keeps them waiting. */
const dialogs = '[aria-modal="true"]:not(ion-loading), ion-modal:not(.overlay-hidden)';

/**
 * The phone's back button closes the dialog above the page, as Escape would, or does nothing where only a button closes it.
 * Without a dialog, it does the same as the arrow in the header, and on a first page it leads out of the app.
 */
export function followPhoneBack(): void {
  const document = inject(DOCUMENT);
  const router = inject(Router);
  const nav = inject(NavController);
  const phone = inject(HardwareBack);

  phone.handle(99, next => {
    const [list] = [...document.querySelectorAll<HTMLElement>('.cdk-overlay-backdrop')].reverse();
    if (list) list.click();
    else if (document.querySelector(dialogs)) pressEscape(document);
    else next();
  });
  phone.handle(1, () => {
    if (firstPages.includes(router.url.split(/[?#;]/)[0])) phone.leaveApp();
    else nav.back();
  });
}

function pressEscape(document: Document): void {
  const press = new KeyboardEvent('keydown', { key: 'Escape', keyCode: 27, bubbles: true });
  document.activeElement?.dispatchEvent(press);
}
