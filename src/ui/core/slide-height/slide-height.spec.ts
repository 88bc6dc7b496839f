import { slideHeight } from './slide-height';

it('goes on from where a turned animation stands', async () => {
  const element = document.body.appendChild(document.createElement('div'));
  element.innerHTML = '<div style="height: 200px"></div>';
  element.style.height = '0';
  element.style.overflow = 'hidden';

  const opening = slideHeight(element, true, { duration: 1000 });
  opening.pause();
  opening.currentTime = 500;
  expect(element.offsetHeight).toBe(100);

  const closing = slideHeight(element, false, { duration: 1000 });
  closing.pause();
  expect(opening.playState).toBe('idle');
  expect(element.offsetHeight).toBe(100);
  closing.currentTime = 500;
  expect(element.offsetHeight).toBe(50);
  element.remove();
});
