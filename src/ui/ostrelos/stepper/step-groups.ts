/** A main step with the sub-steps that follow it. */
export interface StepGroup {
  /** The number in the main step's circle. */
  mainIndex: number;
  first: number;
  last: number;
}

/** The group of each step. Sub-steps before any main step are a group without a number. */
export function groupSteps(steps: readonly { isSubStep: boolean }[]): StepGroup[] {
  let group: StepGroup | undefined;
  let mainIndex = 0;
  return steps.map(({ isSubStep }, index) => {
    if (!isSubStep) mainIndex++;
    if (!isSubStep || !group) group = { mainIndex, first: index, last: index };
    group.last = index;
    return group;
  });
}
