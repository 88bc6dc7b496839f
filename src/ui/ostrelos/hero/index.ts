export * from './hero.component';
export * from './hero.module';
