/*
 * Shows the same card twice, first with its left column and then without, to make visible how the
 * middle takes over the free room.
 */
import { Component } from '@angular/core';
import { KvrAvatarModule } from '../avatar';
import { KvrIconModule } from '../icon';
import { KvrHcardModule } from './hcard.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

/**
 * The address spells its at sign as an entity, because a bare one would begin a control flow block
 * in an Angular template.
 */
@Component({
  imports: [KvrHcardModule, KvrAvatarModule, KvrIconModule],
  template: `
    <h1>Horizontal card</h1>
    @for (left of [true, false]; track left) {
      <ostrel-hcard [left]="left">
        <ostrel-hcard-left><ostrel-avatar theme="secondary">al</ostrel-avatar></ostrel-hcard-left>
        <ostrel-hcard-center>
          <div class="kvr-c-hcard__group">
            <h2 class="kvr-c-hcard--fn">Ada Lovelace</h2>
            <p class="kvr-c-hcard--title">ada&#64;acme.example</p>
          </div>
        </ostrel-hcard-center>
        <ostrel-hcard-right><ostrel-icon icon="chevron_right" /></ostrel-hcard-right>
      </ostrel-hcard>
    }
  `,
})
export default class HcardPage {}
