export * from './cms-image';
export * from './company.service';
