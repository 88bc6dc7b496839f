import {
  type AfterContentChecked,
  booleanAttribute,
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  contentChild,
  contentChildren,
  DestroyRef,
  EventEmitter,
  inject,
  Input,
  Output,
  ViewEncapsulation,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { filter } from 'rxjs';
import { limitHeaderIcons } from '~/ui/core';
import { SolvanceMediaQueryWatcherService } from '../media-watcher';
import { type SolvanceStyleMap, toCssVarMap } from '../styling';
import { SolvanceHeaderIconItemsComponent, SolvanceHeaderLogoComponent } from './header-parts.component';

/** The top bar of a web page, with a side navigation that slides in under it. */
@Component({
  selector: 'solvance-header',
  standalone: false,
  templateUrl: './header.component.html',
  styleUrl: './header.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceHeaderComponent implements AfterContentChecked {
  private readonly changes = inject(ChangeDetectorRef);
  private readonly watcher = inject(SolvanceMediaQueryWatcherService);

  @Input({ transform: booleanAttribute }) isAuth = false;
  @Input({ transform: booleanAttribute }) hideTrigger = false;
  @Input({ transform: booleanAttribute }) showSideNavOverlay = true;
  @Input({ transform: booleanAttribute }) sideNavIsOpen = false;
  /** Despite its name, true hides the trigger of the side navigation on wide screens, and shows the links in the bar instead. */
  @Input({ transform: booleanAttribute }) sideNavTriggerOnLarge = true;
  @Input({ transform: booleanAttribute }) alwaysShowLinks = false;
  @Input() logoUrl = '/solvance-assets/logos/ostrel/Ostrel-Logo-Reverse.svg';
  /** Set by the header itself: whether its content brings a logo. */
  @Input({ transform: booleanAttribute }) customLogo = false;
  @Input() logoHeight = 'small-5';
  @Input() logoMobileHeight = 'small-4';
  @Input() surface?: string;

  @Output() readonly menuClick = new EventEmitter<Event>();
  @Output() readonly onOpen = new EventEmitter<Event>();
  @Output() readonly onClose = new EventEmitter<Event>();
  @Output() readonly logoClick = new EventEmitter<Event>();

  // None of these three has an effect; existing callers still bind them.
  @Input() headerTheme?: string;
  @Output() readonly onLogout = new EventEmitter<unknown>();
  @Output() readonly onLinkClick = new EventEmitter<unknown>();

  private readonly logos = contentChildren(SolvanceHeaderLogoComponent);
  private readonly iconItems = contentChild(SolvanceHeaderIconItemsComponent, { descendants: true });

  constructor() {
    this.watcher.connect(this, () => this.changes.detectChanges());
    inject(DestroyRef).onDestroy(() => {
      this.watcher.disconnect(this);
      // A header that is destroyed with its page misses the end of the navigation, which would close the side navigation.
      if (this.sideNavIsOpen) this.openSideNav(false);
    });

    inject(Router)
      .events.pipe(
        filter(event => event instanceof NavigationEnd),
        takeUntilDestroyed(),
      )
      .subscribe(() => {
        if (this.sideNavIsOpen) this.openSideNav(false);
        this.changes.detectChanges();
      });

    limitHeaderIcons(() => this.iconItems()?.icons().length ?? 0);
  }

  ngAfterContentChecked(): void {
    const customLogo = this.logos().length > 0;
    if (customLogo === this.customLogo) return;
    this.customLogo = customLogo;
    this.changes.markForCheck();
  }

  toggleMenu(event: Event): void {
    this.openSideNav(!this.sideNavIsOpen);
    (this.sideNavIsOpen ? this.onOpen : this.onClose).emit(event);
    this.menuClick.emit(event);
  }

  protected get surfaceStyles(): SolvanceStyleMap {
    return this.surface ? toCssVarMap({ '--surface': this.surface, '--on-surface': `on-${this.surface}` }) : {};
  }

  protected get logoStyles(): SolvanceStyleMap {
    const height = this.watcher.mobileQuery.matches ? this.logoMobileHeight : this.logoHeight;
    return toCssVarMap({ height, maxHeight: height });
  }

  /** While the side navigation covers the page with an overlay, the page doesn't scroll. */
  private openSideNav(open: boolean): void {
    this.sideNavIsOpen = open;
    if (this.showSideNavOverlay) document.body.style.overflow = open ? 'hidden' : 'auto';
  }
}
