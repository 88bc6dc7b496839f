/*
 * Declares and exports the footer and its custom links element, with RouterLink available to the
 * templates of both.
 */
import { NgModule } from '@angular/core';
import { RouterLink } from '@angular/router';
import { SolvanceFooterComponent, SolvanceFooterCustomLinksComponent } from './footer.component';

const components = [SolvanceFooterComponent, SolvanceFooterCustomLinksComponent];

@NgModule({ declarations: components, imports: [RouterLink], exports: components })
export class SolvanceFooterModule {}
