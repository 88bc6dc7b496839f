import { ChangeDetectionStrategy, Component, inject, signal, type OnDestroy } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { ClinicFacadeService, type Clinic } from '~/data/clinics';
import { Phone, Position, type GeoPoint } from '~/device';
import { LocalizationService, MpLoggerService } from '~/mobile-platform';
import { distanceInKm } from '~/util';
import { filter } from 'rxjs';

/** One clinic: how far it is, the way there, its hours and its number. */
@Component({
  selector: 'app-clinic',
  standalone: false,
  templateUrl: './clinic.component.html',
  styleUrl: './clinic.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ClinicComponent implements OnDestroy {
  private readonly localization = inject(LocalizationService);
  private readonly route = inject(ActivatedRoute);
  private readonly id: string = this.route.snapshot.params['id'];
  private readonly logger = inject(MpLoggerService).getInstance('ClinicComponent');
  private readonly position = inject(Position);
  private readonly userLocation = signal<GeoPoint | undefined>(undefined);

  protected readonly facade = inject(ClinicFacadeService);
  protected readonly phone = inject(Phone);
  // A page of the same clinic that closes late removes it from the store.
  protected readonly clinic = toSignal(this.facade.clinicWithId$(this.id).pipe(filter(clinic => !!clinic)));

  constructor() {
    // Ionic emits the route's parameters again each time the member returns to the page.
    this.route.params.pipe(takeUntilDestroyed()).subscribe(() => this.load());
    this.position.getCurrentPosition().then(
      here => this.userLocation.set(here),
      error => this.logger.error('Could not get user location', error),
    );
  }

  ngOnDestroy(): void {
    this.facade.resetClinicData(this.id);
  }

  protected load(): void {
    this.facade.loadClinic(this.id);
  }

  /** Kilometres with one decimal; empty as long as nobody knows where the member is. */
  protected distanceTo({ geolocation: { lat, lng } }: Clinic): string {
    const here = this.userLocation();
    if (!here) return '';
    const options = { minimumFractionDigits: 1, maximumFractionDigits: 1, useGrouping: false };
    return this.localization.formatNumber(distanceInKm(lat, lng, here.lat, here.lng), options);
  }

  /** The opening hours, in the order of the record. */
  protected splitWorkTime({ workTime }: Clinic): [days: string, hours: string][] {
    return Object.entries(workTime ?? {});
  }

  protected openInNativeMap({ clinicName, geolocation: { lat, lng } }: Clinic): void {
    const place = `${lat},${lng}`;
    // Only the letters with a meaning in addresses: browsers encode the others by themselves.
    const name = clinicName.replace(/[%&#+]/g, encodeURIComponent);
    const address = this.phone.isIos ? `maps://?q=${place}` : `geo:0,0?q=${place}(${name})`;
    window.open(address, '_system');
  }
}
