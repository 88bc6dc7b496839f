import { Injectable } from '@angular/core';
import { KvrPositionFinder } from './position-finder';

@Injectable({ providedIn: 'root' })
export class KvrPositionService {
  createPositionFinder(target?: HTMLElement): KvrPositionFinder {
    return new KvrPositionFinder(target);
  }
}
