/** What a doctor may have said, with the keys of the labels. */
export const FURTHER_TEXTS = [
  { name: 'diagnosis', label: 'input-label-diagnosis' },
  { name: 'recommendedTests', label: 'input-label-recommended-tests' },
  { name: 'recommendedRx', label: 'input-label-recommended-rx' },
  { name: 'recommendedTreatments', label: 'input-label-recommended-treatments' },
] as const;
