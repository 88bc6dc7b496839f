import {
  afterNextRender,
  ChangeDetectionStrategy,
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  input,
  model,
  signal,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { GestureController } from '@ionic/angular/gesture-controller';
import type { Clinic } from '~/data/clinics';
import { LocalizationService } from '~/mobile-platform';
import { linkTo, ROUTES } from '~/util';

export type ListedClinic = Clinic & {
  /** Kilometres from the member; absent as long as nobody knows where they are. */
  distance?: number;
};

/** How many rows are drawn at once: a thousand would block the page for a second. */
const rowsAtOnce = 50;

/** The list of clinics, with a handle on top. Dragged down, it gives the map the whole screen. */
@Component({
  selector: 'app-clinics-list',
  standalone: false,
  templateUrl: './clinics-list.component.html',
  styleUrl: './clinics-list.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'app-clinics-list', '(scroll)': 'drawOn($event)' },
})
export class ClinicsListComponent {
  readonly clinics = input<ListedClinic[]>([]);
  readonly expandMap = model(false);
  readonly isPinHighLighted = model(false);

  private readonly rowsDrawn = signal(rowsAtOnce);
  protected readonly rows = computed(() => this.clinics().slice(0, this.rowsDrawn()));

  private readonly localization = inject(LocalizationService);
  private readonly handle = viewChild.required<ElementRef<HTMLElement>>('handle');

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const gestures = inject(GestureController);
    const destroyed = inject(DestroyRef);
    afterNextRender(() => {
      // Started here, since an animation of the style sheet would run again whenever the member returns to the page.
      host.animate({ translate: ['0 100%', '0'] }, { duration: 500, easing: 'ease-in-out' });
      const gesture = gestures.create(
        {
          el: this.handle().nativeElement,
          gestureName: 'swipeDownList',
          direction: 'y',
          onMove: ({ startY, currentY }) => startY < currentY && this.giveMapTheScreen(),
        },
        true,
      );
      gesture.enable();
      destroyed.onDestroy(() => gesture.destroy());
    });
  }

  protected drawOn({ target }: Event): void {
    const { scrollTop, clientHeight, scrollHeight } = target as Element;
    if (scrollTop + 3 * clientHeight > scrollHeight) this.rowsDrawn.update(count => count + rowsAtOnce);
  }

  protected linkTo(clinic: Clinic): string {
    return linkTo(ROUTES.MAPS.VIEW, clinic.id);
  }

  /** "42 Main Street · 2.3km" */
  protected concatenateAddressAndDistance({ address, distance }: ListedClinic): string {
    if (distance === undefined) return address;
    return `${address ?? ''} · ${this.localization.formatNumber(distance, { useGrouping: false })}km`;
  }

  private giveMapTheScreen(): void {
    this.isPinHighLighted.set(false);
    this.expandMap.set(true);
  }
}
