import { inject, NgModule, Pipe, type PipeTransform } from '@angular/core';
import { DomSanitizer, type SafeUrl } from '@angular/platform-browser';
import { catchError, defaultIfEmpty, EMPTY, map, shareReplay, startWith, take, tap, type Observable } from 'rxjs';
import { ApiService } from '../api/api.service';

/** Shows a picture that the back end gives only to a signed-in member: `[src]="path | image | async"`. */
@Pipe({ name: 'image', standalone: false })
export class ImagePipe implements PipeTransform {
  private readonly api = inject(ApiService);
  private readonly sanitizer = inject(DomSanitizer);
  private readonly pictures = new Map<string, Observable<SafeUrl>>();

  transform(path?: string | null): Observable<SafeUrl> | undefined {
    return path ? this.loadImage(path) : undefined;
  }

  /** The picture's address on this device. Calls during the loading share one request. */
  loadImage(path?: string): Observable<SafeUrl> {
    if (!path) return EMPTY;
    let picture = this.pictures.get(path);
    if (!picture) {
      const forget = () => this.pictures.delete(path);
      picture = this.api.getBlob(path, { withCredentials: true }).pipe(
        map(blob => this.sanitizer.bypassSecurityTrustUrl(URL.createObjectURL(blob))),
        // A request that is refused for want of a session completes without a picture. With one, `take` completes first.
        tap({ error: forget, complete: forget }),
        take(1),
        shareReplay(1),
      );
      this.pictures.set(path, picture);
    }
    return picture;
  }

  /** Tells also when there is nothing to show: not yet (undefined), or not at all (false). */
  tryImage(path?: string): Observable<SafeUrl | false | undefined> {
    return this.loadImage(path).pipe(
      catchError(() => EMPTY),
      defaultIfEmpty(false as const),
      startWith(undefined),
    );
  }
}

@NgModule({ declarations: [ImagePipe], exports: [ImagePipe], providers: [ImagePipe] })
export class ImagePipeModule {}
