import {
  type AfterContentChecked,
  type AfterContentInit,
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  ElementRef,
  InjectionToken,
  Input,
  ViewEncapsulation,
  booleanAttribute,
  contentChild,
  contentChildren,
  effect,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import type { AbstractControl } from '@angular/forms';
import { EMPTY, merge, startWith } from 'rxjs';
import { SolvanceControlDirective } from '~/ui/core';
import { nextSolvanceId } from '../styling';
import {
  SolvanceErrorComponent,
  SolvanceHintComponent,
  SolvanceLabelComponent,
  SolvancePrefixComponent,
  SolvanceSuffixComponent,
} from './field-parts.component';

/** The field around a control. Controls that a native label can't name take their name and width from it. */
export const SOLVANCE_FORM_FIELD = new InjectionToken<SolvanceControlComponent>('SolvanceControlComponent');

/** Frames one form control with its label, its prefix and suffix, and the hints or errors below it. */
@Component({
  selector: 'solvance-control',
  standalone: false,
  templateUrl: './form-field.component.html',
  styleUrl: './form-field.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: SOLVANCE_FORM_FIELD, useExisting: SolvanceControlComponent }],
  host: {
    class: 'solvance-control',
    '[class.solvance-control--invalid]': 'showsInvalid',
    '[class.solvance-control--disabled]': 'control.disabled',
    '[class.solvance-control--readonly]': 'control.readonly',
    '[class.solvance-control--autofilled]': 'control.autofilled',
    '[class.solvance-control--focused]': 'control.focused',
    '[class.ng-touched]': 'control.ngControl?.touched',
    '[class.ng-pristine]': 'control.ngControl?.pristine',
    '[class.ng-dirty]': 'control.ngControl?.dirty',
    '[class.ng-valid]': 'control.ngControl?.valid',
    '[class.ng-invalid]': 'control.ngControl?.invalid',
    '[class.ng-pending]': 'control.ngControl?.pending',
  },
})
export class SolvanceControlComponent implements AfterContentInit, AfterContentChecked {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef);
  private readonly changes = inject(ChangeDetectorRef);

  private readonly assigned = signal<SolvanceControlDirective | undefined>(undefined);
  private readonly found = contentChild(SolvanceControlDirective);
  private firstFound?: SolvanceControlDirective;
  /** The form control that the field's control is bound to. A screen may replace it. */
  private readonly bound = signal<AbstractControl | null | undefined>(undefined);

  private readonly frame = viewChild<ElementRef<HTMLElement>>('frame');
  private readonly label = contentChild(SolvanceLabelComponent);
  protected readonly errors = contentChildren(SolvanceErrorComponent, { descendants: true });
  protected readonly hints = contentChildren(SolvanceHintComponent, { descendants: true });
  protected readonly prefixes = contentChildren(SolvancePrefixComponent, { descendants: true });
  protected readonly suffixes = contentChildren(SolvanceSuffixComponent, { descendants: true });

  @Input({ transform: booleanAttribute }) hideRequiredMarker = false;

  private readonly ownLabelId = nextSolvanceId('solvance-label');

  /** The control in the field's content, unless another one was assigned. */
  get control(): SolvanceControlDirective {
    const control = this.assigned() ?? this.found() ?? this.firstFound;
    if (!control) throw new Error('Missing control, solvance-control must contain a SolvanceControlDirective.');
    return control;
  }
  set control(control: SolvanceControlDirective) {
    this.assigned.set(control);
  }

  /** The id of the label element, while there is a label. */
  get labelId(): string | undefined {
    return this.label() && this.ownLabelId;
  }

  protected get showsInvalid(): boolean {
    const state = this.control.ngControl;
    return !!state?.invalid && !!state.touched;
  }

  constructor() {
    effect(done => {
      const { stateChanges } = this.control;
      // The form control's own events also tell when a screen marks all fields as touched.
      const changes = merge(stateChanges, this.bound()?.events ?? EMPTY).pipe(startWith(undefined));
      const subscription = changes.subscribe(() => this.changes.markForCheck());
      done(() => subscription.unsubscribe());
    });
  }

  ngAfterContentInit(): void {
    this.firstFound = this.control;
    const { controlType } = this.control;
    if (controlType) this.element.nativeElement.classList.add(`solvance-control-type-${controlType}`);
  }

  ngAfterContentChecked(): void {
    this.bound.set(this.control.ngControl?.control);
  }

  /** The element beside which the control opens a panel. */
  getConnectedOverlayOrigin(): ElementRef<HTMLElement> {
    return this.frame() ?? this.element;
  }
}
