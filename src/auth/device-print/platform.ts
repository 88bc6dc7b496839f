interface FileNames {
  readonly length: number;
  readonly [index: number]: { readonly filename: string };
}

/** What a browser may tell about itself. Much of it only old desktop browsers do. */
export interface Platform {
  navigator: {
    userAgent?: string;
    appVersion?: string;
    appName?: string;
    appCodeName?: string;
    platform?: string;
    vendor?: string;
    language?: string;
    browserLanguage?: string;
    systemLanguage?: string;
    userLanguage?: string;
    cookieEnabled?: boolean;
    onLine?: boolean;
    plugins?: FileNames;
    mimeTypes?: { readonly length: number; readonly [index: number]: unknown };
    appMinorVersion?: string;
    cpuClass?: string;
    opsProfile?: unknown;
    userProfile?: unknown;
    javaEnabled?(): boolean;
  };
  screen?: Partial<
    Record<
      | 'colorDepth'
      | 'width'
      | 'height'
      | 'availHeight'
      | 'availWidth'
      | 'pixelDepth'
      | 'bufferDepth'
      | 'deviceXDPI'
      | 'deviceYDPI'
      | 'logicalXDPI'
      | 'logicalYDPI'
      | 'updateInterval',
      number
    >
  > & { fontSmoothingEnabled?: boolean };
  document: { cookie: string; body?: object | null };
  ScriptEngineBuildVersion?(): number;
}
