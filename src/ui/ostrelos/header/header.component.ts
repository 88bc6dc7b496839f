import {
  ChangeDetectionStrategy,
  Component,
  contentChild,
  contentChildren,
  Directive,
  EventEmitter,
  Input,
  Output,
  ViewEncapsulation,
} from '@angular/core';
import { limitHeaderIcons } from '~/ui/core';
import { KVR_NO_AVATARS } from '../avatar';
import { KvrHeaderIconItemsComponent, KvrHeaderLogoComponent } from './header-parts.component';

@Directive()
export abstract class KvrHeaderDirective {
  /** A member is signed in. */
  @Input() isAuth = false;
  /** Accepted for its callers' sake: the header shows none of it. */
  @Input() isOpen = true;
  /** As its callers know it: a 1 will do, the text "true" won't. */
  @Input({ transform: (value: unknown) => Number(value) === 1 }) sideNavTriggerOnLarge = false;

  alwaysShowLinks = false;
  readonly menuClick = new EventEmitter<Event>();

  /** With which all class names begin. */
  protected abstract readonly block: string;
  /** Has a trigger for the side navigation, and links. */
  protected abstract readonly hasNavigation: boolean;
  /** They take the place of the library's logo and of the title. */
  protected readonly logos = contentChildren(KvrHeaderLogoComponent);
}

/** A page's top bar with a trigger for its side navigation, a logo or title, links, and a menu for signed-in members. */
@Component({
  selector: 'ostrel-header',
  standalone: false,
  templateUrl: './header.component.html',
  styleUrl: './header.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrHeaderComponent extends KvrHeaderDirective {
  protected readonly block = 'kvr-c-header';
  protected readonly hasNavigation = true;

  /** Shows the links to everybody. */
  @Input() override alwaysShowLinks = false;

  @Output() override readonly menuClick = new EventEmitter<Event>();
  // For the page around it to bind: the header itself tells none of them.
  @Output() readonly onLogout = new EventEmitter<unknown>();
  @Output() readonly onOpen = new EventEmitter<unknown>();
  @Output() readonly onClose = new EventEmitter<unknown>();
  @Output() readonly onLinkClick = new EventEmitter<unknown>();
}

/** A lower top bar, for up to three icons. */
@Component({
  selector: 'ostrel-header2',
  standalone: false,
  templateUrl: './header.component.html',
  styleUrl: './header2.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: KVR_NO_AVATARS, useValue: true }],
})
export class KvrHeader2Component extends KvrHeaderDirective {
  protected readonly block = 'kvr-c-header2';
  protected readonly hasNavigation = false;
  private readonly iconItems = contentChild(KvrHeaderIconItemsComponent, { descendants: true });

  constructor() {
    super();
    limitHeaderIcons(() => this.iconItems()?._icons().length ?? 0);
  }
}
