import type { Platform } from './platform';

interface Row {
  string?: string;
  subString: string;
  identity: string;
  /** The text before the version number, where that is not the browser's name. */
  versionSearch?: string;
}

/** Names the browser, its version and the operating system. */
export class BrowserDetect {
  browser = '';
  version: number | string = '';
  OS = '';
  private versionSearchString = '';

  private readonly dataBrowser: Row[];
  private readonly dataOS: Row[];

  constructor(private readonly navigator: Platform['navigator']) {
    const { userAgent = '', vendor, platform } = navigator;
    const lowerAgent = userAgent.toLowerCase();
    this.dataBrowser = [
      { string: userAgent, subString: 'edge', identity: 'Edge' },
      { string: userAgent, subString: 'Chrome', identity: 'Chrome' },
      { string: userAgent, subString: 'OmniWeb', identity: 'OmniWeb', versionSearch: 'OmniWeb/' },
      { string: lowerAgent, subString: 'opera', identity: 'Opera', versionSearch: 'version' },
      { string: vendor, subString: 'Apple', identity: 'Safari', versionSearch: 'Version' },
      { string: userAgent, subString: 'mobile safari', identity: 'Mobile Safari', versionSearch: 'mobile safari' },
      { string: vendor, subString: 'iCab', identity: 'iCab' },
      { string: vendor, subString: 'KDE', identity: 'Konqueror' },
      { string: userAgent, subString: 'Firefox', identity: 'Firefox' },
      { string: vendor, subString: 'Camino', identity: 'Camino' },
      { string: lowerAgent, subString: 'blackberry', identity: 'BlackBerry', versionSearch: '0/' },
      { string: userAgent, subString: 'Netscape', identity: 'Netscape' },
      { string: userAgent, subString: 'MSIE', identity: 'Explorer', versionSearch: 'MSIE' },
      { string: userAgent, subString: 'Trident', identity: 'Explorer', versionSearch: 'rv' },
      { string: userAgent, subString: 'Gecko', identity: 'Mozilla', versionSearch: 'rv' },
      { string: userAgent, subString: 'Mozilla', identity: 'Netscape', versionSearch: 'Mozilla' },
    ];
    this.dataOS = [
      { string: userAgent, subString: 'BlackBerry', identity: 'BlackBerry' },
      { string: lowerAgent, subString: 'android', identity: 'Android' },
      { string: userAgent, subString: 'Symbian', identity: 'Symbian' },
      { string: platform, subString: 'Mac', identity: 'Mac' },
      { string: userAgent, subString: 'iPhone', identity: 'iPhone/iPod' },
      { string: platform, subString: 'Linux', identity: 'Linux' },
      { string: userAgent, subString: 'Windows CE', identity: 'Windows CE' },
      { string: platform, subString: 'Win', identity: 'Windows' },
    ];
  }

  init(): void {
    const { userAgent = '', appVersion = '' } = this.navigator;
    this.browser = this.searchString(this.dataBrowser) ?? 'an unknown browser';
    this.version = this.searchVersion(userAgent) || this.searchVersion(appVersion) || 'an unknown version';
    this.OS = this.searchString(this.dataOS) ?? 'an unknown OS';
  }

  /** The first row that matches. It also sets the text after which `searchVersion` looks for the number. */
  searchString(rows: Row[]): string | undefined {
    return rows.find(({ string, subString, identity, versionSearch }) => {
      this.versionSearchString = versionSearch ?? identity;
      return string?.toLowerCase().includes(subString.toLowerCase());
    })?.identity;
  }

  searchVersion(text: string): number | undefined {
    const start = text.toLowerCase().indexOf(this.versionSearchString.toLowerCase());
    if (start < 0) return undefined;
    return parseFloat(text.slice(start + this.versionSearchString.length).replace(/^[ /:]/, ''));
  }
}
