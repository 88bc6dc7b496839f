import { Component } from '@angular/core';
import { SolvanceSectionModule } from './section.module';

@Component({
  imports: [SolvanceSectionModule],
  template: `
    <h1>Section</h1>
    <div class="gallery-row">
      @for (elevation of ['1', '2', '3', '0']; track elevation) {
        <solvance-section [elevation]="elevation">Elevation {{ elevation }}</solvance-section>
      }
      <solvance-section color="primary" onColor="on-primary" padding="small-5">Coloured</solvance-section>
      <solvance-section borderTopWidth="small-2" borderTopStyle="solid" borderTopColor="primary">Top border</solvance-section>
    </div>
  `,
})
export default class SectionPage {}
