import { Injectable } from '@angular/core';

export interface SolvanceIconSheet {
  objectUrl: string;
  iconIds: string[];
}

/** Icon sheets added at run time. An icon shows one through its `iconSheetUrl`. */
@Injectable({ providedIn: 'root' })
export class SolvanceIconSheetService {
  readonly iconSheetRegistry: Record<string, SolvanceIconSheet | undefined> = {};

  async addIconSheet(svgText: string, name: string): Promise<Record<string, SolvanceIconSheet | undefined>> {
    // Browsers draw symbols only from a sheet with the MIME type of an image.
    const sheet = new Blob([svgText], { type: 'image/svg+xml' });
    // A parser's document is inert: no script or handler of the sheet runs.
    const symbols = new DOMParser().parseFromString(await sheet.text(), 'text/html').querySelectorAll('symbol');
    this.iconSheetRegistry[name] = { objectUrl: URL.createObjectURL(sheet), iconIds: Array.from(symbols, symbol => symbol.id) };
    return this.iconSheetRegistry;
  }

  /** Forgets the sheet. Its address stays good for the icons that still show it. */
  removeIconSheet(name: string): void {
    this.iconSheetRegistry[name] = undefined;
  }
}
