import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { CompanyService } from '~/data/company';
import { ImagePipe } from '~/mobile-platform';
import { switchMap } from 'rxjs';

/** How the member's company shows itself: by its logo, its name or both. */
@Component({
  selector: 'app-company-sign',
  standalone: false,
  template: `
    @let name = company.name$ | async;
    @let showName = company.showName$ | async;
    @let logo = (company.showLogo$ | async) ? (logo$ | async) : undefined;
    @if (logo) {
      <img [src]="logo" [alt]="showName ? '' : name" />
    }
    @if (showName || logo === false) {
      <div solvanceType="headline-2">{{ name }}</div>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--small-3);
      overflow-wrap: anywhere;
    }

    img {
      width: 100%;
      max-width: 320px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompanySignComponent {
  private readonly images = inject(ImagePipe);

  protected readonly company = inject(CompanyService);
  protected readonly logo$ = this.company.logo$.pipe(switchMap(path => this.images.tryImage(path)));
}
