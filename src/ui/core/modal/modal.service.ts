import { type ComponentRef, Directive, EventEmitter, inject, Injectable, Injector, type Type } from '@angular/core';
import type { Subscription } from 'rxjs';
import { ContentHostDirective, createInBody, type CreationContext, splitContext } from '../hosted';
import type { ModalDirective } from './modal.directive';

/** The dialog around a component that `ModalService` opens. */
@Directive()
export abstract class ModalHostDirective<M extends ModalDirective> extends ContentHostDirective {
  abstract readonly modalInstance: M;

  setModalOptions(options?: Partial<M>): M {
    return Object.assign(this.modalInstance, options);
  }

  loadComponent<C extends object>(component: Type<C>, inputs?: Partial<C>): { componentInstance: C; modalInstance: M } {
    return { componentInstance: this.createContent(component, inputs), modalInstance: this.modalInstance };
  }
}

interface OpenedModal<M extends ModalDirective> {
  host: ComponentRef<ModalHostDirective<M>>;
  modal: M;
  closed: Subscription;
}

/** Opens any component in a dialog of its own. The component can inject that dialog, to close it with a result. */
@Injectable()
export abstract class ModalService<M extends ModalDirective> {
  protected abstract readonly host: Type<ModalHostDirective<M>>;
  private readonly injector = inject(Injector);
  private opened: OpenedModal<M>[] = [];

  /** The result of every close. */
  readonly modalClose = new EventEmitter<unknown>();

  get modalInstances(): M[] {
    return this.opened.map(({ modal }) => modal);
  }

  get componentInstances(): ModalHostDirective<M>[] {
    return this.opened.map(({ host }) => host.instance);
  }

  /** `settings` are the component's inputs, the dialog's options, and last the module to create with: each may be left out. */
  open<C extends object>(
    component: Type<C>,
    ...settings: [inputs?: Partial<C> | CreationContext, options?: Partial<M> | CreationContext, context?: CreationContext]
  ): M {
    const { context, rest } = splitContext(settings);
    const [inputs, options] = rest as [Partial<C>?, Partial<M>?];
    const host = createInBody(this.host, context?.injector ?? this.injector);
    const modal = host.instance.setModalOptions(options);
    host.instance.loadComponent(component, inputs);
    modal.open();
    const closed = modal.onClose.subscribe(result => this.close(modal, result));
    this.opened.push({ host, modal, closed });
    return modal;
  }

  close(modalOrIndex: M | number, result?: unknown): void {
    this.modalClose.emit(result);
    const entry = this.opened.find(({ modal }, index) => modal === modalOrIndex || index === modalOrIndex);
    if (!entry) return;
    this.opened = this.opened.filter(other => other !== entry);
    entry.closed.unsubscribe();
    entry.host.instance.clearComponent();
    // Closed first, so that `cleanup` emits no `onClose`: whoever closes the dialog here knows of it.
    entry.modal.close();
    entry.modal.cleanup();
    entry.host.destroy();
  }

  closeAll(): void {
    while (this.opened.length) this.close(this.opened.length - 1);
  }
}
