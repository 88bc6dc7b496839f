import { Component } from '@angular/core';
import { SolvancePageTitleModule } from './page-title.module';

@Component({
  imports: [SolvancePageTitleModule],
  template: `
    <solvance-page-title bottom="small-5"><h1>Page title</h1></solvance-page-title>
    <solvance-page-title color="primary" borderColor="secondary" bottom="small-5">Coloured, on a thick rule</solvance-page-title>
    <solvance-page-title [border]="false">Without a rule</solvance-page-title>
  `,
})
export default class PageTitlePage {}
