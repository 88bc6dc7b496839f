import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';

// The usual contents of a hero, from top to bottom.

@Component({
  selector: 'hero-headline',
  standalone: false,
  template: '<ng-content />',
  styleUrl: './hero.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'hero__headline' },
})
export class SolvanceHeroHeadlineComponent {}

@Component({
  selector: 'hero-statement',
  standalone: false,
  template: '<ng-content />',
  styleUrl: './hero.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'hero__statement' },
})
export class SolvanceHeroStatementComponent {}

@Component({
  selector: 'hero-description',
  standalone: false,
  template: '<ng-content />',
  styleUrl: './hero.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'hero__description' },
})
export class SolvanceHeroDescriptionComponent {}

@Component({
  selector: 'hero-action',
  standalone: false,
  template: '<ng-content />',
  styleUrl: './hero.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'hero__action' },
})
export class SolvanceHeroActionComponent {}
