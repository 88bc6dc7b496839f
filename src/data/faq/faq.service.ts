import { inject, Injectable } from '@angular/core';
import { ApiService } from '~/mobile-platform';
import { map, type Observable } from 'rxjs';
import type { FaqItem } from './faq.store';

@Injectable({ providedIn: 'root' })
export class FaqService {
  private readonly api = inject(ApiService);

  getAllFaq(): Observable<FaqItem[]> {
    return this.api.getList<FaqItem>('proxy/plugin/faq/items-combined').pipe(
      // Editors may leave a question without a category: no page shows it then.
      map(questions => questions.filter(({ category }) => category)),
    );
  }
}
