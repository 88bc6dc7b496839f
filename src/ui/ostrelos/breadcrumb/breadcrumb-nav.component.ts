import { ChangeDetectionStrategy, Component, inject, Input, ViewEncapsulation } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { KvrBreadcrumbService } from './breadcrumb.service';

export interface KvrBreadcrumbItem {
  label: string;
  url: string;
  icon?: string;
  /** The end of the trail, which is no link. */
  terminal?: boolean;
}

/** Where the member is: the given trail, else what the page places inside, else the trail of the routes. */
@Component({
  selector: 'ostrel-breadcrumb-nav',
  standalone: false,
  templateUrl: './breadcrumb-nav.component.html',
  styleUrl: './breadcrumb.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrBreadcrumbNavComponent {
  @Input() data: KvrBreadcrumbItem[] | null | undefined = [];
  @Input() theme = '';
  @Input() bgTheme = '';

  // A renamed crumb comes in the same list as before.
  protected readonly breadcrumbs = toSignal(inject(KvrBreadcrumbService).breadcrumbChanged, { equal: () => false });
}
