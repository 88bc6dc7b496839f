export * from './icon-config';
export * from './icon.component';
export * from './icon.module';
export * from './svg.service';
export * from './vector-icon.component';
