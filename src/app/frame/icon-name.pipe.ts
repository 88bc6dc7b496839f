import { inject, Pipe, type PipeTransform } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { I18nFacadeService } from '~/mobile-platform';

/** The accessible name of an icon without a text: from the language pack, or else the icon's own name in plain words. */
@Pipe({ name: 'iconName', standalone: false, pure: false })
export class IconNamePipe implements PipeTransform {
  private readonly texts = toSignal(inject(I18nFacadeService).languagePack$);

  transform(name: string): string {
    return this.texts()?.['icons']?.[name] ?? name.replace(/[-_]/g, ' ');
  }
}
