export { type BrowserWindow, type WindowEvent, type WindowOptions, withPatience } from './browser-window';
export * from './in-app-browser';
