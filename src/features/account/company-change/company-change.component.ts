/*
 * Takes a company code and moves the member to that company if a chain of checks lets them. The
 * code is looked up first, because the checks of the email's domain and of the blacklist both need
 * the variation it yields; the request that makes the change comes last, so a refusal before it
 * changes nothing. Refusals travel as errors whose message is shown as a toast, and a maintenance
 * error passes through unchanged.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NonNullableFormBuilder, Validators } from '@angular/forms';
import { NavController } from '@ionic/angular/nav-controller';
import { firstValueFrom, tap, type Observable } from 'rxjs';
import { BlackListService } from '~/auth/app';
import { CompanyService } from '~/data/company';
import { DocumentFacadeService } from '~/data/documents';
import {
  DimensionService,
  I18nFacadeService,
  LoaderService,
  MaintenanceService,
  MpLoggerService,
  PersonProfileFacadeService,
  ToastService,
} from '~/mobile-platform';
import { filterDefinedValues, linkTo, MAINTENANCE_ERROR, ROUTES } from '~/util';
import { PageTask } from '../page-task.service';

/** Moves the member to the company whose code they were given. */
@Component({
  selector: 'app-company-change',
  standalone: false,
  templateUrl: './company-change.component.html',
  styles: `
    form {
      padding: 0 var(--small-5);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [PageTask],
})
export class CompanyChangeComponent {
  private readonly blackList = inject(BlackListService);
  private readonly companies = inject(CompanyService);
  private readonly dimensions = inject(DimensionService);
  private readonly documents = inject(DocumentFacadeService);
  private readonly loader = inject(LoaderService);
  private readonly logger = inject(MpLoggerService).getInstance('CompanyChangeComponent');
  private readonly maintenance = inject(MaintenanceService);
  private readonly nav = inject(NavController);
  private readonly profile = inject(PersonProfileFacadeService);
  private readonly task = inject(PageTask);
  private readonly texts = inject(I18nFacadeService).featureGetter('company-change');
  private readonly toasts = inject(ToastService);

  protected readonly form = inject(NonNullableFormBuilder).group({ companyCode: ['', Validators.required] });

  protected verify(): Promise<void> {
    return this.task.run(async () => {
      try {
        // The await matters: without it, a rejection would skip the catch below and the loader
        // would be hidden before the work is done.
        return await this.change(this.form.getRawValue().companyCode.trim());
      } catch (error) {
        // An outage gets no toast here.
        if (error !== MAINTENANCE_ERROR) void this.toasts.error((error as Error).message);
        return false;
      } finally {
        void this.loader.hide();
      }
    });
  }

  /** Gives whether the member has changed the company. Throws an error with the reason if they can't. */
  private async change(code: string): Promise<boolean> {
    // Waits for the first profile that has a value, so it is safe to call before the profile has
    // loaded.
    const { email } = await firstValueFrom(this.profile.current$.pipe(filterDefinedValues()));
    const lookup$ = this.dimensions.getVariationBySecret(this.companies.secretByCode(code));
    const { variation } = await this.yes(lookup$, 'invalid-code');
    // Here a plain false is the "no"; the default test in yes turns it into the refusal.
    await this.yes(this.companies.validateCompanyDomain(email, variation), 'invalid-company-domain');

    const isBlacklisted = await this.blackList.isInBlacklist(email.trim(), variation);
    // The member may have left during the checks; then they are neither sent to another page nor
    // moved to the company.
    if (!this.task.isPageOpen()) return false;
    if (isBlacklisted) {
      const parameters = { email, registration: false, companyCode: code };
      void this.nav.navigateForward([linkTo(ROUTES.INVALID_ACCOUNT), parameters]);
    }
    // Without an answer, nobody may go on.
    if (isBlacklisted !== false) return false;

    // Looks at the error on its way past; yes still receives it afterwards.
    const change$ = this.companies.changeCompany(code).pipe(tap({ error: error => this.seeAfterOutage(error) }));
    // The answer is an object and so truthy even when success is false, which is why this call
    // brings its own test.
    await this.yes(change$, 'invalid-code', ({ success }) => success);
    this.loadCompany();
    void this.toasts.success(this.texts.get('code-changed'));
    return true;
  }

  /** The answer may have got lost after the back end had made the change. */
  private seeAfterOutage(error: unknown): void {
    // The outcome is unknown after an outage, so the data is loaded again once the service is
    // back, and the page shows whichever company the back end then has.
    if (error === MAINTENANCE_ERROR) this.maintenance.backAgain$.subscribe(() => this.loadCompany());
  }

  private loadCompany(): void {
    this.profile.loadCurrent();
    this.dimensions.loadUserDimensions();
    this.documents.loadNewestDocumentsV2('');
  }

  /** Gives the answer to a request, or throws the same refusal for a "no" and for a failure. */
  private async yes<T>(question$: Observable<T>, refusal: string, isYes: (answer: T) => unknown = Boolean): Promise<T> {
    try {
      const answer = await firstValueFrom(question$);
      if (isYes(answer)) return answer;
      this.logger.error(refusal, answer);
    } catch (error) {
      // Passed on as the same object, because callers recognise an outage by identity.
      if (error === MAINTENANCE_ERROR) throw error;
      this.logger.error(refusal, error);
    }
    // Stands after the try block, so the catch above can't swallow it, and serves both a "no" and
    // a failed request.
    throw new Error(this.texts.get(refusal));
  }
}
