/*
 * Leads through a chain of checks that ends at the first failure: the phone app with biometrics
 * set up, a complete stored pair, then the phone's own prompt. A failure gives undefined instead
 * of an exception, so the caller only has to test for a result. The stored pair is read before the
 * prompt, so nobody is asked to authenticate for credentials that can't be used.
 */
import { inject, Injectable, Injector } from '@angular/core';
import { biometricErrorKey, CredentialStoreService } from '~/auth/app';
import { type BiometricError, BiometricErrorCode, Biometrics, DeviceSettings, Phone } from '~/device';
import { I18nFacadeService, MpLoggerService, ToastService } from '~/mobile-platform';

/** Gives the credentials of the last full sign-in, once the phone has recognised the member. */
@Injectable({ providedIn: 'root' })
export class BiometricSignInService {
  private readonly credentials = inject(CredentialStoreService);
  private readonly biometrics = inject(Biometrics);
  private readonly deviceSettings = inject(DeviceSettings);
  private readonly isPhoneApp = inject(Phone).isPhoneApp;
  private readonly injector = inject(Injector);
  private readonly toasts = inject(ToastService);
  private readonly texts = inject(I18nFacadeService).featureGetter('login-page');
  private readonly logger = inject(MpLoggerService).getInstance('BiometricSignInService');

  /** Gives nothing when there are no credentials to use, and tells the member why. */
  async askForCredentials(): Promise<{ username: string; password: string } | undefined> {
    const isSetUp = await this.isBiometricSetup();
    // In a browser the member gets neither the alert nor a toast.
    if (!this.isPhoneApp) return undefined;
    if (!isSetUp) {
      await this.showBiometricSettingsModal();
      return undefined;
    }
    const { username, password, verified } = await this.credentials.getStoredCredentials();
    if (!username || !password || !verified) {
      this.displayBiometryFailToast(BiometricErrorCode.NOT_VERIFIED);
      return undefined;
    }
    try {
      await this.biometrics.authenticate(this.texts.get('PLEASE_AUTHENTICATE'));
    } catch (error) {
      // The cast is unchecked: the text is chosen by the code of whatever authenticate rejects
      // with.
      this.displayBiometryFailToast((error as BiometricError).code);
      this.logger.error('Biometric sign-in failed', error);
      return undefined;
    }
    // Not awaited, so the pair is returned without waiting for this.
    void this.credentials.setIsProcessing(true);
    return { username, password };
  }

  /**
   * Turns every rejection into false, so whatever the reason, the member is led to the settings
   * alert.
   */
  private async isBiometricSetup(): Promise<boolean> {
    try {
      await this.biometrics.checkAvailable();
      return true;
    } catch (error) {
      this.logger.error('Biometric setup failed', error);
      return false;
    }
  }

  private displayBiometryFailToast(code: number): void {
    void this.toasts.error(this.texts.get(biometricErrorKey(code)));
  }

  private async showBiometricSettingsModal(): Promise<void> {
    // Loaded only when needed: few members see this alert, which is too large for the app's first screen.
    const { AlertController } = await import('@ionic/angular/alert-controller');
    // The class is known only after the import, so it is looked up here and not in a field.
    const alert = await this.injector.get(AlertController).create({
      mode: 'ios',
      backdropDismiss: false,
      cssClass: 'tc-p-login-biometric-alert',
      header: this.texts.get('BIOMETRY_PERMISSION_REQUEST_HEADER'),
      subHeader: this.texts.get('BIOMETRY_PERMISSION_REQUEST_SUB_HEADER'),
      buttons: [{ text: this.texts.get('BIOMETRIC_SETTINGS'), handler: () => void this.deviceSettings.openSecurity() }],
    });
    // Resolves once the alert is on screen, not when it is closed, so askForCredentials ends while
    // the member still reads it.
    await alert.present();
  }
}
