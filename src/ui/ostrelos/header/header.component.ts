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
  /** Whether a member is signed in. */
  @Input() isAuth = false;
  /** Has no effect; existing callers still set it. */
  @Input() isOpen = true;
  /** Existing callers rely on this conversion: 1 counts as true, but the text "true" does not. */
  @Input({ transform: (value: unknown) => Number(value) === 1 }) sideNavTriggerOnLarge = false;

  alwaysShowLinks = false;
  readonly menuClick = new EventEmitter<Event>();

  /** The prefix of all class names. */
  protected abstract readonly block: string;
  /** Whether the header has links and a trigger for the side navigation. */
  protected abstract readonly hasNavigation: boolean;
  /** Logos in the content replace the library's logo and the title. */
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
  // The header emits none of these; existing callers still bind them.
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
