/*
 * Collects what the picker's template shows: the block types of the manifest manager and, where a
 * drag and drop registry is provided, its connected lists. A choice leaves through the output as a
 * string.
 */
import { CdkDrag, CdkDropList } from '@angular/cdk/drag-drop';
import { AsyncPipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, EventEmitter, inject, Input, Output, ViewEncapsulation } from '@angular/core';
import { KvrAccordionModule, KvrButtonModule } from '~/ui/ostrelos';
import { QuarlManifestManagerService } from '../blocks';
import { QUARL_DRAG_DROP_REGISTRY } from '../renderer';

/** All block types: to be dragged into a page, or in click mode to be chosen with a click. */
@Component({
  selector: 'quarl-block-picker',
  imports: [AsyncPipe, CdkDrag, CdkDropList, KvrAccordionModule, KvrButtonModule],
  templateUrl: './block-picker.component.html',
  styleUrl: './block-picker.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BlockPickerComponent {
  protected readonly blockTypes$ = inject(QuarlManifestManagerService).blockTypes$;
  /**
   * Stays undefined when no registry is provided, since the injection is optional.
   */
  protected readonly slots$ = inject(QUARL_DRAG_DROP_REGISTRY, { optional: true })?.connectedDroplists$;

  @Input() clickMode = false;
  @Output() readonly blockSelected = new EventEmitter<string>();

  /**
   * Refuses whatever it is asked, and as a field keeps one identity across redraws.
   */
  protected readonly nothing = (): boolean => false;
}
