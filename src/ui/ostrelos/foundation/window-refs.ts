/*
 * Hands out the browser's window and document through injectable classes, read anew at each
 * access.
 */
import { Injectable } from '@angular/core';

@Injectable()
export class KvrWindowRef {
  get nativeWindow(): Window {
    return window;
  }
}

@Injectable()
export class KvrDocumentRef {
  get nativeDocument(): Document {
    return document;
  }
}
