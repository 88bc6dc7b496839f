export { KvrStepComponent } from './step.component';
export * from './stepper.component';
export * from './stepper.module';
