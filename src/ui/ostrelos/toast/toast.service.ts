import {
  ChangeDetectionStrategy,
  Component,
  type ComponentRef,
  inject,
  Injectable,
  Injector,
  type Type,
  ViewChild,
  ViewEncapsulation,
} from '@angular/core';
import { ContentHostDirective, createInBody, type CreationContext, splitContext } from '~/ui/core';
import { KvrToastComponent } from './toast.component';

/** The toast that `KvrToastService` puts around a component. */
@Component({
  standalone: false,
  template: '<ostrel-toast><div #content></div></ostrel-toast>',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrToastHostComponent extends ContentHostDirective {
  @ViewChild(KvrToastComponent, { static: true }) readonly toastInstance!: KvrToastComponent;

  setToastOptions(options?: Partial<KvrToastComponent>): KvrToastComponent {
    return Object.assign(this.toastInstance, options);
  }

  loadComponent<C extends object>(
    component: Type<C>,
    inputs?: Partial<C>,
  ): { componentInstance: C; toastInstance: KvrToastComponent } {
    return { componentInstance: this.createContent(component, inputs), toastInstance: this.toastInstance };
  }
}

/** Shows any component in a toast, one toast for each id. */
@Injectable({ providedIn: 'root' })
export class KvrToastService {
  private readonly injector = inject(Injector);
  private readonly hosts = new Map<string, ComponentRef<KvrToastHostComponent>>();

  /** All toasts by their ids, including closed ones. */
  get toastInstances(): Map<string, KvrToastComponent> {
    return new Map([...this.hosts].map(([id, { instance }]) => [id, instance.toastInstance]));
  }

  /**
   * `settings` are the component's inputs with the toast's id among them, the toast's options, and last the module to
   * create with. A known id opens its toast again as it was.
   */
  open<C extends object>(
    component: Type<C>,
    ...settings: [
      inputs: Partial<C> & { id?: string },
      options?: Partial<KvrToastComponent> | CreationContext,
      context?: CreationContext,
    ]
  ): KvrToastComponent | undefined {
    const { context, rest } = splitContext(settings);
    const [inputs, options] = rest as [(Partial<C> & { id?: string })?, Partial<KvrToastComponent>?];
    if (!inputs?.id) {
      console.log('toasts need an unique ID');
      return undefined;
    }
    let host = this.hosts.get(inputs.id);
    if (!host) {
      host = createInBody(KvrToastHostComponent, context?.injector ?? this.injector);
      host.instance.setToastOptions(options);
      host.instance.loadComponent(component, inputs);
      this.hosts.set(inputs.id, host);
    }
    const toast = host.instance.toastInstance;
    toast.open();
    // Renders at once, since a page may open a toast during its own change detection.
    host.changeDetectorRef.detectChanges();
    return toast;
  }

  removeAll(): void {
    for (const host of this.hosts.values()) host.destroy();
    this.hosts.clear();
  }
}
