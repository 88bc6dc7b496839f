export { expectIconSheets } from './expect-sheets';
export * from './icon.component';
export * from './icon.module';
export * from './icon-sheet.service';
