import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { SessionActions } from '~/mobile-platform';
import { draw } from '~/testing';
import { tryPage } from '~/testing/feature';
import { userOf } from '~/testing/user';
import { FeedbackComponent } from './feedback.component';
import { FeedbackModule } from './feedback.module';

beforeEach(() => localStorage.clear());

it('loads the categories again where they are missing: without one, nothing can be sent', () => {
  const page = tryPage(FeedbackModule, FeedbackComponent);
  const { press, text } = userOf(page);
  const answer = (body: object, status: number) => {
    const lists = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith('feedback-categories/value-list'));
    lists.flush(body, { status, statusText: 'answered' });
    page.show();
  };
  answer({}, 500);
  expect(text()).not.toContain('feedback: product-or-feature');
  press('feedback: try-again');
  answer({ config: ['app'] }, 200);
  expect(text()).toContain('feedback: product-or-feature');
});

it('brings back text and pictures when the session ended before they could be sent', async () => {
  const { fixture, host, show } = tryPage(FeedbackModule, FeedbackComponent);
  const pictures = (page: HTMLElement) => [...page.querySelectorAll<HTMLImageElement>('img[src^=data]')].map(({ src }) => src);
  const files = new DataTransfer();
  files.items.add(new File(['map'], 'map.png', { type: 'image/png' }));
  const input = host.querySelector<HTMLInputElement>('input[type=file]')!;
  input.files = files.files;
  input.dispatchEvent(new Event('change'));
  await vi.waitFor(() => {
    show();
    expect(pictures(host)).toHaveLength(1);
  });
  const text = host.querySelector('textarea')!;
  text.value = 'The map is slow.';
  text.dispatchEvent(new Event('input'));
  TestBed.inject(Store).dispatch(SessionActions.signedOut({}));
  fixture.destroy();
  const again = draw(FeedbackComponent).host;
  expect(again.querySelector('textarea')?.value).toBe('The map is slow.');
  expect(pictures(again)).toHaveLength(1);
});
