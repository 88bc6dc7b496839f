export * from './dropdown-parts.component';
export * from './dropdown.component';
export * from './dropdown.module';
