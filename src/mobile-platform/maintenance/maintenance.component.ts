import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  inject,
  Input,
  NgModule,
  ViewChild,
  ViewEncapsulation,
} from '@angular/core';

/** Covers the whole app while the back end cannot be reached. */
@Component({
  selector: 'app-maintenance',
  standalone: false,
  templateUrl: './maintenance.component.html',
  styleUrl: './maintenance.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MaintenanceComponent {
  @Input() isInMaintenance = false;
  @Input() header = '';
  @Input() description = '';
  @Input() buttonText = '';
  @Input() buttonAction?: () => void;

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private behind: HTMLElement[] = [];
  private focusedBefore?: HTMLElement;

  /** The button is there while the overlay is up. Everything behind the overlay is inert then, for keyboards and screen readers. */
  @ViewChild('button') protected set button(button: ElementRef<HTMLElement> | undefined) {
    if (button) {
      this.focusedBefore = document.activeElement as HTMLElement;
      this.behind = [...this.around()].filter(element => !element.inert);
    }
    for (const element of this.behind) element.inert = !!button;
    (button?.nativeElement ?? this.focusedBefore)?.focus();
  }

  /** Everything on the page but the overlay. */
  private *around(): Generator<HTMLElement> {
    for (let part = this.host; part.parentElement && part !== document.body; part = part.parentElement) {
      for (const element of part.parentElement.children) if (element !== part) yield element as HTMLElement;
    }
  }
}

@NgModule({ declarations: [MaintenanceComponent], exports: [MaintenanceComponent] })
export class MaintenanceModule {}
