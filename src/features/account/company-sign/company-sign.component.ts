import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { CompanyService } from '~/data/company';

/** How the member's company shows itself: by its logo, its name or both. */
@Component({
  selector: 'app-company-sign',
  standalone: false,
  template: `
    @let name = company.name$ | async;
    @let showName = company.showName$ | async;
    @if (company.showLogo$ | async) {
      @if (company.logo$ | async | image | async; as logo) {
        <img [src]="logo" [alt]="showName ? '' : name" />
      }
    }
    @if (showName) {
      <div solvanceType="headline-2">{{ name }}</div>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--small-3);
    }

    img {
      width: 100%;
      max-width: 320px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompanySignComponent {
  protected readonly company = inject(CompanyService);
}
