export * from './bottom-sheet.service';
