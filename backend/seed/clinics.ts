/**
 * Lists the sample clinics, each built by one helper that joins its own data with the title of its
 * provider. The numeric keys here are the provider ids, and the helper's parameter type is derived
 * from them, so a clinic with an unknown provider does not compile.
 */
const providers = {
  10: 'Midtown Health',
  20: 'Hudson Family Care',
  30: 'Executive Medical',
};

const weekdays = { 'Monday to Friday': '8:00 AM – 6:00 PM' };
/**
 * Keeps the weekday hours and adds Saturday, so a change to `weekdays` shows up here too.
 */
const wholeWeek = { ...weekdays, Saturday: '9:00 AM – 1:00 PM' };

/**
 * Provider ids leave as text: 30 becomes `{ extSourceId: '30', title: 'Executive Medical' }`.
 * Without a `workTime` the clinic gets the weekday hours.
 */
const clinic = (
  id: string,
  provider: keyof typeof providers,
  clinicName: string,
  address: string,
  [lat, lng]: [number, number],
  phone: string,
  workTime: Record<string, string> = weekdays,
) => ({
  id,
  clinicName,
  address,
  phone,
  workTime,
  geolocation: { lat, lng },
  provider: { extSourceId: String(provider), title: providers[provider] },
});

/** The place of three clinics in one building, whose pins lie on the same spot of the map. */
const tower: [number, number] = [40.7527, -73.9772];

/**
 * Clinic 3 has an empty phone number, so readers of this list must cope with one.
 */
export const clinics = [
  clinic('1', 10, 'Midtown Health – General practice', '42 Lexington Tower, New York', tower, '+1 555 010 0110', wholeWeek),
  clinic('2', 10, 'Midtown Health – Laboratory', '42 Lexington Tower, New York', tower, '+1 555 010 0111'),
  clinic('3', 10, 'Midtown Health – Physiotherapy', '42 Lexington Tower, New York', tower, ''),
  clinic(
    '4',
    10,
    'Midtown Health – Chelsea',
    '210 West 23rd Street, New York',
    [40.7443, -73.9963],
    '+1 555 010 0113',
    wholeWeek,
  ),
  clinic('5', 10, 'Midtown Health – Bryant Park', '55 West 40th Street, New York', [40.7534, -73.9837], '+1 555 010 0114'),
  clinic(
    '6',
    20,
    'Hudson Family Care – West Side',
    '480 Tenth Avenue, New York',
    [40.7557, -73.9989],
    '+1 555 010 0120',
    wholeWeek,
  ),
  clinic('7', 20, 'Hudson Family Care – Gramercy', '131 East 20th Street, New York', [40.7379, -73.9862], '+1 555 010 0121'),
  clinic('8', 30, 'Executive Medical', '600 Fifth Avenue, New York', [40.7588, -73.9787], '+1 555 010 0130'),
];
