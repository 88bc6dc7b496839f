import { Component } from '@angular/core';
import { KvrPaginationModule } from './pagination.module';

@Component({
  imports: [KvrPaginationModule],
  template: `
    <h1>Pagination</h1>
    <h2>Links</h2>
    <ostrel-pagination theme="primary" [paginationInfo]="{ limit: 10, offset: 10, totalCount: 97 }" />
    <h2>A select from the eleventh page on, and page sizes</h2>
    <ostrel-pagination showLimitOptions [paginationInfo]="{ limit: 10, offset: 30, totalCount: 470, limits: [10, 25, 50] }" />
    <h2>A box from page 101 on</h2>
    <ostrel-pagination itemText="notes" [paginationInfo]="{ limit: 10, offset: 0, totalCount: 1200 }" />
    <h2>Arrows alone</h2>
    <ostrel-pagination
      [showNumbers]="false"
      [showItemInfo]="false"
      [paginationInfo]="{ limit: 10, offset: 10, totalCount: 57 }"
    />
  `,
})
export default class PaginationPage {}
