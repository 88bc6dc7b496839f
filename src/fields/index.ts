export * from './choice-field';
export * from './date-field';
export { keepDraft } from './drafts.service';
export * from './fields.module';
export { fillPristine } from './fill-pristine';
export * from './picked-instant';
export * from './picker-field';
export * from './record-form';
export * from './wheel-picker';
