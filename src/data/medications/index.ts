export * from './grouped-doses';
export * from './medication';
export * from './medication.facade';
export * from './medications.facade';
export * from './store.modules';
