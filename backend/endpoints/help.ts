import { textOf, type Fields } from '../http/fields';
import { member } from '../http/route';
import { questions } from '../seed/questions';

/** Answers a message to customer support. Also a refusal has the status 200: the body tells it. */
const message = ({ body }: { body: Fields }) =>
  textOf(body['categoryName']) && textOf(body['message']) ? { status: true } : { status: false, error: 'The message is empty.' };

export const helpRoutes = [
  member.get('/proxy/plugin/faq/items-combined', () => questions),
  member.post('/proxy/plugin/customer-support/post', message),
  member.post('/proxy/plugin/feedback/post', message),
];
