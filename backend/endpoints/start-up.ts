import { anyone, found } from '../http/route';
import { languagePacks, languages } from '../seed/languages';
import { widgetManifest } from '../seed/manifest';

/** What the app requests before anybody signs in. */
export const startUpRoutes = [
  anyone.get('/healthcheck', () => ({ status: 'ok' })),
  anyone.get('/widget/manifest', ({ origin }) => widgetManifest(origin)),
  anyone.get('/localization/languages/list', () => languages),
  anyone.get('/localization/:code', ({ params }) => found(languagePacks.get(params['code']))),
  anyone.get('/views/plugins/status', () => ({ faq: true, 'bulletin-board': true, social: false })),
];
