export { OstrelAuthModalService } from './dialogs';
export * from './ostrel-auth.module';
