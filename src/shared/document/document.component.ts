import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  inject,
  Input,
  type OnInit,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { DomSanitizer, type SafeHtml } from '@angular/platform-browser';
import { type LegalDocument } from '~/data/documents';
import { I18nFacadeService } from '~/mobile-platform';
import { sanitizeHtml } from '~/util';
import { BehaviorSubject, map, type Observable, switchMap, tap, timer } from 'rxjs';
import { DocumentScrollService } from './document-scroll.service';

/** A legal document in a scroll area of its own. Elements with a "goto" lead to the element of that id. */
@Component({
  selector: 'app-document',
  standalone: false,
  templateUrl: './document.component.html',
  styleUrl: './document.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [DocumentScrollService],
})
export class DocumentComponent implements OnInit {
  private readonly scrolling = inject(DocumentScrollService);
  private readonly sanitizer = inject(DomSanitizer);
  private readonly i18n = inject(I18nFacadeService);
  private readonly destroyed = inject(DestroyRef);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly scrollArea = viewChild<ElementRef<HTMLElement>>('scrollArea');

  protected readonly htmlDocument$ = new BehaviorSubject<SafeHtml>('');
  protected readonly backToTop$ = this.i18n.languagePack$.pipe(map(() => this.i18n.get('document', 'back-to-top')));

  @Input() set document({ body }: Pick<LegalDocument, 'body'>) {
    // Angular's own sanitizer would also remove the ids to which the links lead.
    this.htmlDocument$.next(this.sanitizer.bypassSecurityTrustHtml(sanitizeHtml(body, ['goto'])));
  }

  ngOnInit(): void {
    const drawn$ = this.htmlDocument$.pipe(
      tap(() => {
        this.scrolling.cleanUp();
        // Another document starts at its top.
        this.scrollArea()?.nativeElement.scrollTo({ top: 0 });
      }),
      switchMap(() => timer(500)),
      takeUntilDestroyed(this.destroyed),
    );
    drawn$.subscribe(() => {
      const scrollArea = this.scrollArea()?.nativeElement;
      if (scrollArea) this.scrolling.init(scrollArea, this.element);
    });
  }

  scrollToTop(): void {
    this.scrolling.showTopOfDocument();
  }

  getShowBackToTopBtn$(): Observable<boolean> {
    return this.scrolling.scrolledToBottom$;
  }
}
