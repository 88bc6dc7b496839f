/** The companies of the group with their sites, as the footers of both component sets list them. */
export const groupCompanies = [
  { key: 'brenk', text: 'Brenk', company: 'Brenk & Fenwarth', url: 'https://www.brenk.example' },
  { key: 'tobinharrick', text: 'Tobin Harrick', company: 'Tobin Harrick', url: 'https://www.tobinharrick.example' },
  { key: 'ostrel', text: 'Ostrel', company: 'Ostrel', url: 'https://www.ostrel.example' },
  { key: 'orrinvastel', text: 'Orrin Vastel', company: 'Orrin Vastel', url: 'https://www.orrinvastel.example' },
];
