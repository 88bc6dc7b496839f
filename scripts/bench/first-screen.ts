import type { Page } from 'playwright';

interface Network {
  name: string;
  /** Milliseconds before an answer begins. */
  latency: number;
  /** Bytes a second; -1 for no limit. */
  speed: number;
}

export const networks: Network[] = [
  { name: 'no limit (phone)', latency: 0, speed: -1 },
  { name: '1.6 Mbit/s, 150 ms (browser)', latency: 150, speed: 1_600_000 / 8 },
];

async function slowDown(page: Page, { latency, speed }: Network): Promise<void> {
  const browser = await page.context().newCDPSession(page);
  await browser.send('Network.enable');
  const speeds = { downloadThroughput: speed, uploadThroughput: speed };
  await browser.send('Network.emulateNetworkConditions', { offline: false, latency, ...speeds });
  await browser.send('Emulation.setCPUThrottlingRate', { rate: 4 });
}

export interface FirstScreen {
  /** Milliseconds until the first contentful paint, and (`time`) until the whole screen was there. */
  paint: number;
  time: number;
  bytes: number;
}

/**
 * Opens an address and measures the milliseconds that its screen takes, and the bytes loaded by then. The screen counts as there
 * once all `texts` can be seen and nothing covers the first.
 */
export async function benchFirstScreen(page: Page, network: Network, address: string, texts: string[]): Promise<FirstScreen> {
  await slowDown(page, network);
  await page.goto(address, { waitUntil: 'commit' });
  const shown = await page.waitForFunction(
    texts => {
      const elements = [...document.querySelectorAll('app-root *')];
      const [top, ...others] = texts.map(text =>
        elements.find(({ firstChild }) => firstChild?.nodeValue?.trimStart().startsWith(text)),
      );
      if (!top || others.includes(undefined)) return undefined;
      const { x, y, width, height } = top.getBoundingClientRect();
      if (!top.contains(document.elementFromPoint(x + width / 2, y + height / 2))) return undefined;

      const time = performance.now();
      const files = performance.getEntries().filter(entry => entry instanceof PerformanceResourceTiming);
      const come = files.filter(({ responseEnd }) => responseEnd && responseEnd <= time);
      // Browsers report a paint only a moment after it. Without a report, the first paint is that of the screen itself.
      const paint = performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? time;
      return { paint, time, bytes: come.reduce((sum, { transferSize }) => sum + transferSize, 0) };
    },
    texts,
    { polling: 'raf' },
  );
  return (await shown.jsonValue()) ?? { paint: NaN, time: NaN, bytes: NaN };
}
