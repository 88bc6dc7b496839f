import { TestBed } from '@angular/core/testing';
import { AppVersion, Biometrics, Camera, DeviceCalendar, DeviceSettings, Phone, Position, SecureStorage } from './index';

it.each([
  ['secure storage', () => TestBed.inject(SecureStorage).open('store')],
  ['the calendar', () => TestBed.inject(DeviceCalendar).deleteEvent('event')],
  ['the biometric check', () => TestBed.inject(Biometrics).checkAvailable()],
])('refuses %s in a browser', (_, call) => expect(call()).rejects.toThrow('needs the phone app'));

it('knows that a browser is no phone', async () => {
  expect(TestBed.inject(Phone).isPhoneApp).toBe(false);
  expect(await TestBed.inject(AppVersion).getVersionNumber()).toBe('');
  await TestBed.inject(DeviceSettings).openSecurity();
});

it('lets the member choose a photo in the file dialog', async () => {
  const dialog = vi.spyOn(HTMLInputElement.prototype, 'click').mockImplementation(function (this: HTMLInputElement) {
    const files = new DataTransfer();
    files.items.add(new File(['bytes'], 'ann.png', { type: 'image/png' }));
    this.files = files.files;
    this.dispatchEvent(new Event('change'));
  });
  expect(await TestBed.inject(Camera).getPhoto('photos')).toEqual({ base64String: btoa('bytes'), format: 'png' });
  dialog.mockImplementation(function (this: HTMLInputElement) {
    this.dispatchEvent(new Event('cancel'));
  });
  await expect(TestBed.inject(Camera).getPhoto('photos')).rejects.toThrow();
});

it('tells where the device is', async () => {
  const here = { coords: { latitude: 40.75, longitude: -73.98 } } as GeolocationPosition;
  vi.spyOn(navigator.geolocation, 'getCurrentPosition').mockImplementation(found => found(here));
  expect(await TestBed.inject(Position).getCurrentPosition()).toEqual({ lat: 40.75, lng: -73.98 });
});
