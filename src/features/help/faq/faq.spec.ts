import { tryPage } from '~/testing/feature';
import { userOf } from '~/testing/user';
import { FaqCategoriesComponent } from './faq-categories.component';
import { FaqComponent } from './faq.component';
import { FaqModule } from './faq.module';

const questions = ['A', 'B', 'A', 'C'].map((name, index) => ({
  title: `Question ${index}`,
  answer: 'Yes.',
  category: { _id: name.toLowerCase(), name },
}));
const stray = { ...questions[0], category: null };

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it.each([
  { page: FaqCategoriesComponent, id: '', shown: ['help-and-support: faq', 'A', 'B', 'C'] },
  { page: FaqComponent, id: 'a', shown: ['A', 'Question 0', 'Question 2'] },
  { page: FaqComponent, id: 'gone', shown: [] },
])('shows $shown, also when the first load fails', ({ page, id, shown }) => {
  const drawn = tryPage<unknown>(FaqModule, page, { id });
  const { press, text } = userOf(drawn);
  const answer = (body: unknown, status = 200) => {
    vi.advanceTimersByTime(101);
    drawn.take('GET')[0].flush(body as object, { status, statusText: 'answered' });
    drawn.show();
  };
  answer('', 500);
  expect(text()).toContain('help-and-support: something-went-wrong');
  press('help-and-support: try-again');
  answer([stray, ...questions]);
  expect(drawn.host.innerText.split('\n').filter(Boolean)).toEqual(shown);
});
