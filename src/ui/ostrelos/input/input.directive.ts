/*
 * Keeps a class on the input that says whether it is blank, which styles use to place the label.
 * News of the value comes from several sides: key presses, an autofill directive or NgModel on the
 * same element, and a bound form control. All of them end in one toggle, so the latest report
 * wins.
 */
import {
  type AfterViewInit,
  Directive,
  ElementRef,
  Input,
  type OnChanges,
  type OnDestroy,
  type OnInit,
  type SimpleChanges,
  inject,
} from '@angular/core';
import { type AbstractControl, NgModel } from '@angular/forms';
import { Subscription } from 'rxjs';
import { SteadyNumberDirective } from '~/ui/core';
import { KvrAutofillDirective } from './autofill.directive';

const animated = 'kvr-u-input--animated-input';
const blank = `${animated}--blank`;

/** An input whose label lies over it while it is empty. */
@Directive({
  selector: '[ostrelInput]',
  exportAs: 'ostrel-input',
  standalone: false,
  hostDirectives: [SteadyNumberDirective],
  host: { '(keyup)': 'checkInputValue()' },
})
export class KvrInputDirective implements OnInit, OnChanges, AfterViewInit, OnDestroy {
  private readonly host = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly autofill = inject(KvrAutofillDirective, { self: true, optional: true });
  private readonly model = inject(NgModel, { self: true, optional: true });
  private readonly subscriptions = new Subscription();
  /**
   * Kept apart from the other subscriptions because it is replaced whenever the control changes.
   */
  private controlChanges?: Subscription;

  @Input() animatedInput = false;
  @Input() formControl?: AbstractControl;

  ngOnInit(): void {
    // The autofill event carries no value, so true stands for "filled". Without the directive
    // there is nothing to subscribe to, and add ignores undefined.
    this.subscriptions.add(this.autofill?.kvrAutofilled.subscribe(() => this._toggleInputAnimation(true)));
    this.subscriptions.add(this.model?.valueChanges?.subscribe(value => this._toggleInputAnimation(value)));
  }

  ngOnChanges({ formControl }: SimpleChanges): void {
    if (!formControl) return;
    // Without this, the former control would go on switching the class of an input it no longer
    // belongs to.
    this.controlChanges?.unsubscribe();
    // valueChanges reports later changes only, so the value the control already has is applied by
    // hand.
    if (this.formControl) this._toggleInputAnimation(this.formControl.value);
    this.controlChanges = this.formControl?.valueChanges.subscribe(value => this._toggleInputAnimation(value));
  }

  ngAfterViewInit(): void {
    // Read once, so a later change of animatedInput has no effect.
    if (!this.animatedInput) return;
    this.checkInputValue();
    this.host.classList.add(animated);
    this.host.parentElement?.classList.add('kvr-u-input--animated');
  }

  ngOnDestroy(): void {
    this.subscriptions.unsubscribe();
    this.controlChanges?.unsubscribe();
  }

  protected checkInputValue(): void {
    this._toggleInputAnimation(this.host.value);
  }

  private _toggleInputAnimation(value: unknown): void {
    // An empty text, null and undefined all count as blank.
    this.host.classList.toggle(blank, !value);
  }
}
