import { inject } from '@angular/core';
import { type Observable, defer, of } from 'rxjs';
import { KvrConfigService } from '../foundation';
import { spriteFiles } from './sprites';
import { KvrSvgService } from './svg.service';

/** The part of an icon's `href` before its name: the prefix of the inlined sprite, or else the address of the sprite file. */
export function injectIconPrefix(sprite: keyof typeof spriteFiles): Observable<string> {
  const config = inject(KvrConfigService);
  const service = inject(KvrSvgService, { optional: true });
  if (!service) return defer(() => of(`${config.assetUrl}${spriteFiles[sprite]}#`));
  return { icon: service._iconPrefix$, vector: service._vectorIconPrefix$, badge: service._badgePrefix$ }[sprite];
}
