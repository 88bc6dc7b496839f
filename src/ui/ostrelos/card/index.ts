export * from './card-parts.component';
export * from './card.component';
export * from './card.module';
