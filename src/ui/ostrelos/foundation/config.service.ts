import { Location } from '@angular/common';
import { Injectable, inject } from '@angular/core';

/** Where the library's assets lie, and which of the two looks its form controls take. */
@Injectable()
export class KvrConfigService {
  deployUrl = inject(Location).prepareExternalUrl('/');
  isFormV2Enabled?: boolean;
  private prefix = 'ostrel-assets/';

  get assetsPrefix(): string {
    return this.prefix;
  }
  set assetsPrefix(prefix: string) {
    const path = prefix.replace(/^\//, '');
    this.prefix = path.endsWith('/') ? path : `${path}/`;
  }

  get assetUrl(): string {
    return this.deployUrl + this.assetsPrefix;
  }

  /** Takes over the given settings, and any further property beside them. */
  setConfig(config?: Partial<Omit<KvrConfigService, 'assetUrl'>> & Record<string, unknown>): void {
    Object.assign(this, config);
  }

  getConfig(): this {
    return this;
  }

  setFormV2(enabled: boolean): void {
    this.isFormV2Enabled = enabled;
  }
}
