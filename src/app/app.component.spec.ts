import { mount } from '~/testing';
import { AppComponent } from './app.component';
import { AppModule } from './app.module';

it('draws the frame', () => {
  const { host } = mount(AppComponent, {}, { imports: [AppModule] });
  expect(host.querySelector('ion-router-outlet')).not.toBeNull();
});
