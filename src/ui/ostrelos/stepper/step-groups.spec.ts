import { groupSteps } from './step-groups';

it.each([
  // m a main step, s a sub-step; then the number of each step's group and its last step
  ['mssms', ['1-2', '1-2', '1-2', '2-4', '2-4']],
  ['mm', ['1-0', '2-1']],
  ['sm', ['0-0', '1-1']],
  ['', []],
])('%s', (steps, expected) => {
  const groups = groupSteps([...steps].map(kind => ({ isSubStep: kind === 's' })));
  expect(groups.map(({ mainIndex, last }) => `${mainIndex}-${last}`)).toEqual(expected);
});
