import { ChangeDetectionStrategy, Component, Input, NgModule, ViewEncapsulation } from '@angular/core';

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
}

@NgModule({ declarations: [MaintenanceComponent], exports: [MaintenanceComponent] })
export class MaintenanceModule {}
