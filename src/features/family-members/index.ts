export * from './family-members.module';
