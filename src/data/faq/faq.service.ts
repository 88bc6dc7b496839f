import { inject, Injectable } from '@angular/core';
import { ApiService } from '~/mobile-platform';
import type { Observable } from 'rxjs';
import type { FaqItem } from './faq.store';

@Injectable({ providedIn: 'root' })
export class FaqService {
  private readonly api = inject(ApiService);

  getAllFaq(): Observable<FaqItem[]> {
    return this.api.getList('proxy/plugin/faq/items-combined');
  }
}
