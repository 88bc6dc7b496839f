import {
  afterNextRender,
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  type ElementRef,
  inject,
  Injector,
  Input,
  type OnChanges,
  type SimpleChanges,
  ViewChild,
  ViewEncapsulation,
} from '@angular/core';

/** Stands in for a table, or any other content, with rows of grey bars while it loads. */
@Component({
  selector: 'ostrel-table-preloader',
  standalone: false,
  templateUrl: './table-preloader.component.html',
  styleUrl: './table-preloader.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrTablePreloaderComponent implements OnChanges {
  private readonly changes = inject(ChangeDetectorRef);
  private readonly injector = inject(Injector);

  @Input() loading = false;
  @Input() rows = 10;
  @Input() columns = 10;
  @Input() showTableHead = true;

  @ViewChild('table', { static: true }) private readonly table!: ElementRef<HTMLElement>;

  /** The bars are shown, or still fading out. */
  protected _showTable = false;
  private turns = 0;

  ngOnChanges({ loading }: SimpleChanges): void {
    if (!loading) return;
    const turn = ++this.turns;
    if (this.loading) this._showTable = true;
    else if (this._showTable) afterNextRender(() => this.showContentAfterwards(turn), { injector: this.injector });
  }

  protected list(length: number): undefined[] {
    return Array.from({ length });
  }

  private async showContentAfterwards(turn: number): Promise<void> {
    const fades = this.table.nativeElement.getAnimations({ subtree: true });
    await Promise.allSettled(fades.map(({ finished }) => finished));
    await new Promise(requestAnimationFrame);
    // Loading may have begun again during the animation.
    if (turn !== this.turns) return;
    this._showTable = false;
    this.changes.markForCheck();
  }
}
