import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { SolvanceFormFieldModule, SolvanceIconModule, SolvanceInputModule } from '~/ui/solvance';
import { SearchComponent } from './search.component';

@NgModule({
  declarations: [SearchComponent],
  imports: [ReactiveFormsModule, SolvanceFormFieldModule, SolvanceIconModule, SolvanceInputModule],
  exports: [SearchComponent],
})
export class SearchModule {}
