import { ChangeDetectionStrategy, Component, EventEmitter, inject, Input, Output, ViewEncapsulation } from '@angular/core';
import { Router } from '@angular/router';
import { isCurrent, type KvrNavigationItem } from './navigation-item';

/** Holds the link to an entry's route or site, and carries a class while that is the current one. */
@Component({
  selector: '[kvrNavigationLink]',
  standalone: false,
  template: `
    @if (item.external) {
      <a
        [href]="item.path"
        [target]="item.target || defaultTarget"
        [attr.aria-current]="isCurrent ? 'page' : null"
        (click)="followed.emit()"
        ><ng-container [ngTemplateOutlet]="content"
      /></a>
    } @else {
      <a [routerLink]="item.path" [attr.aria-current]="isCurrent ? 'page' : null" (click)="followed.emit()"
        ><ng-container [ngTemplateOutlet]="content"
      /></a>
    }
    <ng-content select="[besideLink]" />
    <ng-template #content><ng-content /></ng-template>
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class]': "isCurrent ? activeClass : ''" },
})
export class KvrNavigationLinkComponent {
  private readonly router = inject(Router);

  @Input({ alias: 'kvrNavigationLink', required: true }) item!: KvrNavigationItem;
  @Input() activeClass = '';
  @Input() defaultTarget = '_self';

  @Output() readonly followed = new EventEmitter<void>();

  protected get isCurrent(): boolean {
    return this.item.external ? !!this.item.active : isCurrent(this.item, this.router);
  }
}
