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

it('brings back what was written when the session ended before it could be sent', () => {
  const { fixture, host } = tryPage(FeedbackModule, FeedbackComponent);
  const text = host.querySelector('textarea')!;
  text.value = 'The map is slow.';
  text.dispatchEvent(new Event('input'));
  TestBed.inject(Store).dispatch(SessionActions.signedOut({}));
  fixture.destroy();
  expect(draw(FeedbackComponent).host.querySelector('textarea')?.value).toBe('The map is slow.');
});
