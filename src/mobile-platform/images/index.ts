export * from './image.pipe';
