export * from './hero-parts.component';
export * from './hero.component';
export * from './hero.module';
