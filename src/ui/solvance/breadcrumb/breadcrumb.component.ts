import { ChangeDetectionStrategy, Component, forwardRef, Input, ViewEncapsulation, signal } from '@angular/core';
import { SOLVANCE_BREADCRUMB_SIZES, SOLVANCE_SIZEABLE, type SolvanceSize, type SolvanceSizeable, toCssVarMap } from '../styling';

/** A row of links to the pages above this one, with dividers between them. */
@Component({
  selector: 'solvance-breadcrumb',
  standalone: false,
  template: `<div class="solvance-breadcrumb__wrapper" [style]="sizeStyles()"><ng-content /></div>`,
  styleUrl: './breadcrumb.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: SOLVANCE_SIZEABLE, useExisting: forwardRef(() => SolvanceBreadcrumbComponent) }],
  host: { class: 'solvance-breadcrumb' },
})
export class SolvanceBreadcrumbComponent implements SolvanceSizeable {
  protected readonly sizeStyles = signal(toCssVarMap(SOLVANCE_BREADCRUMB_SIZES.medium));

  setSize(size: SolvanceSize | `${SolvanceSize}` = 'medium'): void {
    this.sizeStyles.set(toCssVarMap(SOLVANCE_BREADCRUMB_SIZES[size]));
  }
}

@Component({
  selector: 'solvance-breadcrumb-item',
  standalone: false,
  template: '<ng-content />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceBreadcrumbItemComponent {}

@Component({
  selector: 'solvance-breadcrumb-divider',
  standalone: false,
  template: `
    <div class="solvance-breadcrumb-divider__wrapper" [style.color]="color ? 'var(--' + color + ')' : 'currentColor'">
      <ng-content />
    </div>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'solvance-breadcrumb-divider' },
})
export class SolvanceBreadcrumbDividerComponent {
  @Input() color?: string;
}
