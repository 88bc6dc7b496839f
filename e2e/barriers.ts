import type { Page } from '@playwright/test';
import axe from 'axe-core';

/** The serious accessibility faults that axe finds on the page as it is shown, except for those of the `allowed` rules. */
export async function barriers(page: Page, allowed: string[] = []): Promise<string[]> {
  await page.evaluate(axe.source);
  return page.evaluate(async excused => {
    // Waits for the end of animations: a text that still fades in has too little contrast.
    const ending = document.getAnimations().filter(({ effect }) => effect?.getComputedTiming().endTime !== Infinity);
    await Promise.allSettled(ending.map(({ finished }) => finished));
    const rules = Object.fromEntries(excused.map(rule => [rule, { enabled: false }]));
    const { violations } = await (window as unknown as { axe: typeof axe }).axe.run({ rules, resultTypes: ['violations'] });
    return violations
      .filter(({ impact }) => impact === 'serious' || impact === 'critical')
      .map(({ id, nodes }) => `${id}: ${nodes.map(node => node.html).join('\n')}`);
  }, allowed);
}
