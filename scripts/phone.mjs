// Gives the native projects the permissions and texts that the phone's plug-ins need, and that `cap add` doesn't write.
// It follows every `npx cap sync`; what is there already stays as it is.
import { existsSync, readFileSync, writeFileSync } from 'node:fs';

const permissions = ['ACCESS_COARSE_LOCATION', 'ACCESS_FINE_LOCATION', 'READ_CALENDAR', 'WRITE_CALENDAR'];

/** What an iPhone shows when the app first asks for something. */
const reasons = {
  NSCalendarsFullAccessUsageDescription: 'Tallivo Care copies your appointments into your calendar.',
  NSCameraUsageDescription: 'You can take pictures of family members, and for customer support.',
  NSFaceIDUsageDescription: 'You can sign in with Face ID.',
  NSLocationWhenInUseUsageDescription: 'Tallivo Care shows the clinics near you.',
  NSPhotoLibraryUsageDescription: 'You can choose pictures of family members, and for customer support.',
};

const pushToken = `
    func application(_ application: UIApplication, didRegisterForRemoteNotificationsWithDeviceToken deviceToken: Data) {
        NotificationCenter.default.post(name: .capacitorDidRegisterForRemoteNotifications, object: deviceToken)
    }

    func application(_ application: UIApplication, didFailToRegisterForRemoteNotificationsWithError error: Error) {
        NotificationCenter.default.post(name: .capacitorDidFailToRegisterForRemoteNotifications, object: error)
    }
`;

/** Writes each missing text before the last `end` of a file. */
function complete(file, end, texts) {
  if (!existsSync(file)) return;
  const old = readFileSync(file, 'utf8');
  const missing = Object.entries(texts).filter(([mark]) => !old.includes(mark));
  const place = old.lastIndexOf(end);
  if (place < 0) throw new Error(`${file} has no "${end}".`);
  if (missing.length) writeFileSync(file, old.slice(0, place) + missing.map(([, text]) => text).join('') + old.slice(place));
}

complete(
  'android/app/src/main/AndroidManifest.xml',
  '</manifest>',
  Object.fromEntries(
    permissions.map(name => [
      `android.permission.${name}"`,
      `    <uses-permission android:name="android.permission.${name}" />\n`,
    ]),
  ),
);
complete(
  'ios/App/App/Info.plist',
  '</dict>',
  Object.fromEntries(
    Object.entries(reasons).map(([key, text]) => [`<key>${key}</key>`, `\t<key>${key}</key>\n\t<string>${text}</string>\n`]),
  ),
);
complete('ios/App/App/AppDelegate.swift', '}', { didRegisterForRemoteNotificationsWithDeviceToken: pushToken });
