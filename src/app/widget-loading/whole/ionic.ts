export * from '@ionic/angular';
