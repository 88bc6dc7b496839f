import { areTooLarge, deviceDetails } from './index';

it.each([
  [[], false],
  [[10_485_759], false],
  [[10_485_760], true],
  [[5_242_880, 5_242_879], false],
  [[5_242_880, 5_242_880], true],
])('finds pictures of %j letters too large: %s', (sizes, tooLarge) => {
  expect(areTooLarge(sizes.map(size => `data:image/png;base64,${'A'.repeat(size)}`))).toBe(tooLarge);
});

it('tells what is known of the device, as text that nothing can break out of', () => {
  const details = deviceDetails(
    'Mozilla/5.0 (iPhone; CPU iPhone OS 17_4 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.4 Mobile/15E148 Safari/604.1 <script>"&',
  );
  const indent = '&nbsp;&nbsp;&nbsp;&nbsp;';
  expect(details).toContain(
    `<p>${indent}<span>Browser: Safari</span><br />${indent}<span>Browser version: 17.4</span><br />${indent}<span>Device: iPhone</span>`,
  );
  expect(details).toContain('<span>Device type: mobile</span>');
  expect(details).toContain(`<span>OS: iOS</span><br />${indent}<span>OS version: 17.4</span>`);
  expect(details).toMatch(/Safari\/604\.1 &lt;script&gt;&quot;&amp;<\/span><\/p>$/);
  expect(deviceDetails('curl')).toContain('<span>Browser: </span>');
});
