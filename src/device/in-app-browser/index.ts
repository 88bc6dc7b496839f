export type { BrowserWindow, WindowEvent, WindowOptions } from './browser-window';
export * from './in-app-browser';
