import type { QueryParam } from './page-data.service';

export enum PageDataType {
  None = 'none',
  State = 'state',
  Params = 'params',
  Api = 'api',
  Advanced = 'advanced',
  Configuration = 'configuration',
}

/** Where data of a page come from. The texts that end in "query" are JSONata. */
export interface DataSourceConfig {
  type: `${PageDataType}`;
  /** Asks the app's state. */
  stateQuery?: string;
  /** Asks the query of the page's address. */
  urlQuery?: string;
  /** The parts of a path of the back end's proxy, separated by ":". */
  proxy?: string;
  queryParams?: QueryParam[];
  /** Plug-ins without which the proxy is not asked. */
  enabledForPlugins?: string[];
  configType?: string;
  featureId?: string;
  key?: string;
}

export interface PageDataSource {
  key: string;
  data?: DataSourceConfig;
}

export interface PageDataConfig extends DataSourceConfig {
  /** For the type "advanced": a record with one member for each source. */
  sources?: PageDataSource[];
}

/** What the server says about one page. */
export interface PageConfig {
  /** The layout to draw. */
  featureId?: string;
  /** The page leaves room for the phone's status bar by itself. */
  partialPage?: boolean;
  style?: string;
  class?: string;
  data?: PageDataConfig;
}
