export * from './first-screen.service';
export * from './late-service';
