import { ChangeDetectionStrategy, Component, inject, Input, ViewEncapsulation } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { KvrBreadcrumbService } from './breadcrumb.service';

export interface KvrBreadcrumbItem {
  label: string;
  url: string;
  icon?: string;
  /** The last crumb, which is no link. */
  terminal?: boolean;
}

/** The trail to the current page: from `data`, else from the projected content, else from the active routes. */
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

  // The service emits the same array again when it renames a crumb, which a signal would otherwise take for no change.
  protected readonly breadcrumbs = toSignal(inject(KvrBreadcrumbService).breadcrumbChanged, { equal: () => false });
}
