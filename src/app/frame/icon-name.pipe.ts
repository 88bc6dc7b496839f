import { inject, Pipe, type PipeTransform } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { I18nFacadeService } from '~/mobile-platform';

/** Names what shows an icon alone, for those who can't see it: in plain words where the language pack has no name for it. */
@Pipe({ name: 'iconName', standalone: false, pure: false })
export class IconNamePipe implements PipeTransform {
  private readonly texts = toSignal(inject(I18nFacadeService).languagePack$);

  transform(name: string): string {
    return this.texts()?.['icons']?.[name] ?? name.replace(/[-_]/g, ' ');
  }
}
