/*
 * Draws lists of plain items or of links as thin wrappers around projected content. An abstract
 * directive holds the shared inputs and turns them into classes on the host element, and both list
 * components inherit its inputs and host bindings. An item reads nothing from its list, so a
 * list's look reaches it through the stylesheet.
 */
import { booleanAttribute, ChangeDetectionStrategy, Component, Directive, Input, ViewEncapsulation } from '@angular/core';

/**
 * The whole `[class]` binding and the single class bindings add up, so a new theme replaces only
 * the old theme class. `theme="error"` gives `kvr-t-list--error`; undefined or an empty string
 * gives none.
 */
@Directive({
  host: {
    '[class]': "theme ? 'kvr-t-list--' + theme : ''",
    '[class.kvr-c-list--dense]': 'dense',
    '[class.kvr-c-list--horizontal]': 'horizontal',
    '[class.kvr-c-list--pipes]': 'pipes',
  },
})
export abstract class KvrListDirective {
  @Input({ transform: booleanAttribute }) dense = false;
  @Input({ transform: booleanAttribute }) horizontal = false;
  /** Lines between the items of a horizontal list. */
  @Input({ transform: booleanAttribute }) pipes = false;
  @Input() theme?: string;
}

@Component({
  selector: 'ostrel-list',
  standalone: false,
  template: '<ng-content />',
  styleUrl: './list.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'kvr-c-list', role: 'list' },
})
export class KvrListComponent extends KvrListDirective {}

/** A list of links. */
@Component({
  selector: 'ostrel-nav-list',
  standalone: false,
  template: '<div role="list"><ng-content /></div>',
  styleUrl: './list.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'kvr-c-nav-list', role: 'navigation', '[class.kvr-c-nav-list--item-block]': 'itemblock' },
})
export class KvrNavListComponent extends KvrListDirective {
  @Input({ transform: booleanAttribute }) itemblock = false;
}

/**
 * With the second selector a link is itself the item, with no element around it.
 */
@Component({
  selector: 'ostrel-list-item, a[ostrel-list-item]',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'kvr-c-list-item', role: 'listitem' },
})
export class KvrListItemComponent {}
