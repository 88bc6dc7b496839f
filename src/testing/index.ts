import { ChangeDetectionStrategy, Component, type Type } from '@angular/core';
import { TestBed, type ComponentFixture, type TestModuleMetadata } from '@angular/core/testing';

export interface Mounted<T> {
  component: T;
  fixture: ComponentFixture<T>;
  /** The component's own element, attached to the page. */
  host: HTMLElement;
  /** Sets inputs, if any, and draws. */
  show(inputs?: Partial<T>): void;
}

/** Draws a component in the page as its user would see it. `setup` names the modules and services that it needs. */
export function mount<T>(component: Type<T>, inputs: Partial<T> = {}, setup: TestModuleMetadata = {}): Mounted<T> {
  TestBed.configureTestingModule(setup);
  return draw(component, inputs);
}

/** Like `mount`, for a test that has set up its modules and services already. */
export function draw<T>(component: Type<T>, inputs: Partial<T> = {}): Mounted<T> {
  const fixture = TestBed.createComponent(component);
  const show = (changed: Partial<T> = {}): void => {
    for (const [name, value] of Object.entries(changed)) fixture.componentRef.setInput(name, value);
    fixture.changeDetectorRef.detectChanges();
  };
  show(inputs);
  return { component: fixture.componentInstance, fixture, host: fixture.nativeElement as HTMLElement, show };
}

/** Draws a piece of template, whose names stand for the fields of `scope`. */
export function render<S extends object>(template: string, scope: S, setup: TestModuleMetadata = {}): Mounted<S> {
  TestBed.configureTestingModule(setup);
  class Stage {
    constructor() {
      Object.assign(this, scope);
    }
  }
  // An entry may be a module with providers: these go to the test module, while the template needs the module itself.
  const imports = setup.imports?.map(one => one.ngModule ?? one);
  Component({ template, imports, changeDetection: ChangeDetectionStrategy.Default })(Stage);
  const fixture = TestBed.createComponent(Stage as Type<S>);
  const show = (changed: Partial<S> = {}): void => {
    Object.assign(fixture.componentInstance, changed);
    fixture.changeDetectorRef.detectChanges();
  };
  show();
  return { component: fixture.componentInstance, fixture, host: fixture.nativeElement as HTMLElement, show };
}
