/*
 * Shows the back-to-top button on a page tall enough to scroll, and scrolls it by 100 pixels after
 * rendering, beyond the default limit of 20.
 */
import { type AfterViewInit, Component } from '@angular/core';
import { KvrBackToTopModule } from './back-to-top.module';

@Component({
  imports: [KvrBackToTopModule],
  template: `
    <h1>Back to top</h1>
    <p style="height: 200vh">The button shows once the page is scrolled.</p>
    <ostrel-back-to-top />
  `,
})
export default class BackToTopPage implements AfterViewInit {
  ngAfterViewInit(): void {
    setTimeout(() => scrollTo(0, 100));
  }
}
