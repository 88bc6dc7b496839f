export * from './lost-script.service';
