import { Component } from '@angular/core';
import { NoDataModule } from './no-data.module';

@Component({
  imports: [NoDataModule],
  template: `
    <h1>Empty list</h1>
    <div class="gallery-screen">
      <app-no-data
        imageUrl="/assets/images/tasks/no-tasks.png"
        title="No tasks yet"
        subtitle="Add what you want to get done for your health."
      />
      <app-no-data imageUrl="/assets/images/medications/no-medications.svg" title="No medications today" />
    </div>
  `,
})
export default class NoDataPage {}
