import type { QueryParam } from './page-data.service';

export enum PageDataType {
  none = 'none',
  state = 'state',
  params = 'params',
  api = 'api',
  advanced = 'advanced',
  configuration = 'configuration',
}

/** A source for the data of a page. Texts whose names end in "query" are JSONata expressions. */
export interface DataSourceConfig {
  type: `${PageDataType}`;
  /** Evaluated over the app's store. */
  stateQuery?: string;
  /** Evaluated over the query parameters of the page's address. */
  urlQuery?: string;
  /** The parts of a path of the back end's proxy, separated by ":". */
  proxy?: string;
  queryParams?: QueryParam[];
  /** The proxy is called only while all these plug-ins are on. */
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

/** The server's configuration of one page. */
export interface PageConfig {
  /** The feature whose layout is drawn. */
  featureId?: string;
  /** Whether the page itself leaves room for the phone's status bar. */
  partialPage?: boolean;
  style?: string;
  class?: string;
  data?: PageDataConfig;
}
