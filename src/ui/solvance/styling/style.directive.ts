import { Directive, type DoCheck, ElementRef, Input, type KeyValueDiffer, KeyValueDiffers, inject } from '@angular/core';

/** Style keys, each with its unit if it needs one ("width.px"), or names of custom properties ("--gap"). */
export type SolvanceStyleMap = Record<string, string | number | null | undefined>;

/** Inline styles from a map, which may also change in place. Unlike the framework's own, it names custom properties like any other. */
@Directive({ selector: '[solvanceStyle]', standalone: false })
export class SolvanceStyleDirective implements DoCheck {
  private readonly style = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement.style;
  private readonly differs = inject(KeyValueDiffers);
  private differ?: KeyValueDiffer<string, SolvanceStyleMap[string]>;

  @Input() solvanceStyle?: SolvanceStyleMap | null;

  ngDoCheck(): void {
    if (this.solvanceStyle) this.differ ??= this.differs.find(this.solvanceStyle).create();
    const changes = this.differ?.diff(this.solvanceStyle ?? {});
    changes?.forEachRemovedItem(({ key }) => this.set(key, null));
    changes?.forEachAddedItem(({ key, currentValue }) => this.set(key, currentValue));
    changes?.forEachChangedItem(({ key, currentValue }) => this.set(key, currentValue));
  }

  private set(key: string, value: SolvanceStyleMap[string]): void {
    const [name, unit = ''] = key.split('.');
    const text = value == null ? '' : `${value}${unit}`;
    if (name.startsWith('--')) this.style.setProperty(name, text);
    else Object.assign(this.style, { [name]: text });
  }
}
