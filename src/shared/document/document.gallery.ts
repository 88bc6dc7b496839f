import { Component } from '@angular/core';
import { I18nFacadeService } from '~/mobile-platform';
import { BehaviorSubject } from 'rxjs';
import { DocumentModule } from './document.module';

const chapters = ['Who we are', 'What we keep', 'Whom we tell', 'How long we keep it', 'Your rights'];
const text = 'We keep only what you enter yourself, and what your company tells us so that you can sign in. ';

@Component({
  imports: [DocumentModule],
  providers: [{ provide: I18nFacadeService, useValue: { languagePack$: new BehaviorSubject({}), get: () => 'Back to top' } }],
  template: `
    <h1>Document</h1>
    <div style="height: 480px"><app-document [document]="{ body }" /></div>
  `,
})
export default class DocumentPage {
  protected readonly body = `
    <ol>${chapters.map((title, index) => `<li><a goto="${index + 1}">${title}</a></li>`).join('')}</ol>
    ${chapters.map((title, index) => `<h2 id="${index + 1}">${index + 1}. ${title}</h2><p>${text.repeat(6)}</p>`).join('')}`;
}
