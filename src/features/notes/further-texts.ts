/** The fields for what a doctor has said, with the keys of their labels. */
export const FURTHER_TEXTS = [
  { name: 'diagnosis', label: 'input-label-diagnosis' },
  { name: 'recommendedTests', label: 'input-label-recommended-tests' },
  { name: 'recommendedRx', label: 'input-label-recommended-rx' },
  { name: 'recommendedTreatments', label: 'input-label-recommended-treatments' },
] as const;
