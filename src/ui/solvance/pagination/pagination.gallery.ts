import { Component } from '@angular/core';
import { SolvancePaginationModule } from './pagination.module';

@Component({
  imports: [SolvancePaginationModule],
  template: `
    <h1>Pagination</h1>
    <solvance-pagination #pager [paginationInfo]="page" (paginationInfoRequest)="asked = $event.offset">
      {{ pager.startIndex }} to {{ pager.endIndex }} of {{ pager.indexTotal }}
    </solvance-pagination>
    <p>Asked for the page from entry {{ asked }}</p>
  `,
})
export default class PaginationPage {
  protected readonly page = { limit: 10, offset: 10, totalCount: 57 };
  protected asked = 10;
}
