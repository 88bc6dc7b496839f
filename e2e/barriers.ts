import AxeBuilder from '@axe-core/playwright';
import type { Page } from '@playwright/test';

/** What keeps some people from using the page as it stands, but for the rules that it is excused from. */
export async function barriers(page: Page, allowed: string[] = []): Promise<string[]> {
  // What still fades in is pale.
  await page.evaluate(() => {
    const ending = document.getAnimations().filter(({ effect }) => effect?.getComputedTiming().endTime !== Infinity);
    return Promise.allSettled(ending.map(({ finished }) => finished));
  });
  const { violations } = await new AxeBuilder({ page }).disableRules(allowed).analyze();
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .map(({ id, nodes }) => `${id}: ${nodes.map(node => node.html).join('\n')}`);
}
