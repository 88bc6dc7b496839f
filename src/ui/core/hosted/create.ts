import { ApplicationRef, type ComponentRef, createComponent, EnvironmentInjector, type Injector, type Type } from '@angular/core';

/** A loaded module, or anything else that names an injector: what is created with it sees that module's services. */
export interface CreationContext {
  injector: Injector;
}

const isContext = (value: unknown): value is CreationContext =>
  typeof (value as Partial<CreationContext> | undefined)?.injector?.get === 'function';

/** Takes the context off the end of an argument list, if there is one. */
export function splitContext(args: readonly unknown[]): { context?: CreationContext; rest: readonly unknown[] } {
  const last = args.at(-1);
  return isContext(last) ? { context: last, rest: args.slice(0, -1) } : { rest: args };
}

/** Creates a component at the end of the page, outside every template, and keeps it up to date until it is destroyed. */
export function createInBody<T>(component: Type<T>, injector: Injector): ComponentRef<T> {
  const created = createComponent(component, {
    environmentInjector: injector.get(EnvironmentInjector),
    elementInjector: injector,
  });
  // Renders the component's own view, so that callers can fill it.
  created.changeDetectorRef.detectChanges();
  injector.get(ApplicationRef).attachView(created.hostView);
  document.body.append(created.location.nativeElement as HTMLElement);
  return created;
}
