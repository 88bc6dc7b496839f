import './stand-alone';

/** Runs code in the global scope, as a script of another page does. */
const run = (code: string): unknown => window.eval(code);

it('gives pages outside the app each part under its name', () => {
  const names = [
    ...['encode_deviceprint', 'add_deviceprint', 'decode_deviceprint', 'post_deviceprint', 'post_fingerprints'],
    ...['form_add_data', 'form_add_deviceprint', 'urlEncode', 'stripIllegalChars', 'stripFullPath', 'activeXDetect'],
    ...['convertTimestampToGMT', 'getTimestampInMillis', 'startsWith', 'debug', 'SEP', 'PAIR', 'BrowserDetect', 'FingerPrint'],
    ...['IE_FingerPrint', 'Mozilla_FingerPrint', 'Opera_FingerPrint', 'ProxyCollector', 'forceIE89Synchronicity'],
    ...['DomDataCollection', 'detectFields', 'detectIE', 'getRandomPort', 'randrange', 'Timer', 'HTML5', 'BLACKBERRY'],
    ...['UNDEFINED', 'GEO_LOCATION_DEFAULT_STRUCT', 'geoLocator', 'geoLocatorStatus', 'detectDeviceCollectionAPIMode', 'init'],
    ...['startCollection', 'stopCollection', 'getGeolocationStruct', 'HTML5LocationCollector', 'BlackberryLocationCollector'],
    ...['UIEventCollector', 'TimestampCollector', 'UIEvent', 'InteractionElement', 'UIElementList'],
  ];
  expect(names.filter(name => !(name in globalThis))).toEqual([]);
});

it.each([
  ['urlEncode(decode_deviceprint()) === encode_deviceprint()', true],
  ['startsWith(new FingerPrint().deviceprint_browser(), navigator.userAgent.toLowerCase())', true],
  ['BrowserDetect.browser', 'Chrome'],
  ['activeXDetect("none")', false],
  ['new UIEvent(1, 20, UIEvent.Focus).serialize()', '1,3,0'],
  ['now = new Date(); now.deviceprint_stdTimezoneOffset() - now.getTimezoneOffset() === (now.deviceprint_dst() ? 60 : 0)', true],
  ['[!geoLocator, geoLocatorStatus].join()', 'true,false'],
  ['startCollection(); stopCollection(); [geoLocator instanceof HTML5LocationCollector, geoLocatorStatus].join()', 'true,true'],
])('%s is %s', (code, value) => expect(run(code)).toBe(value));
