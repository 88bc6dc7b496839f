import { Directive, type Type, ViewChild, ViewContainerRef } from '@angular/core';

/**
 * A component whose panel (a dialog, a toast) shows another component, created at run time at the anchor `#content`.
 * The anchor stands inside the panel, so the content can inject the panel around it.
 */
@Directive()
export abstract class ContentHostDirective {
  @ViewChild('content', { read: ViewContainerRef, static: true }) private readonly outlet!: ViewContainerRef;

  componentInstance?: unknown;

  clearComponent(): void {
    this.outlet.clear();
    this.componentInstance = undefined;
  }

  protected createContent<C extends object>(component: Type<C>, inputs?: Partial<C>): C {
    this.clearComponent();
    const { instance } = this.outlet.createComponent(component);
    this.componentInstance = instance;
    return Object.assign(instance, inputs);
  }
}
