export * from './device-details';
export * from './messages.service';
