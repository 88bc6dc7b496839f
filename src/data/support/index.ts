export * from './attachments';
export * from './device-details';
export * from './messages.service';
