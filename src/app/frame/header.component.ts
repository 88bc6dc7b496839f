import { ChangeDetectionStrategy, Component, inject, ViewEncapsulation } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { HeaderService } from '~/shared';

/** The bar at the top: a back button, the icons of the page, and an avatar of the person whom it is about. */
@Component({
  selector: 'app-header',
  standalone: false,
  templateUrl: './header.component.html',
  styleUrl: './header.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HeaderComponent {
  protected readonly header = inject(HeaderService);
  private readonly nav = inject(NavController);

  protected goBack(): void {
    this.nav.back();
  }
}
