// Gives the native projects the permissions and texts that the phone's plug-ins need, and that `cap add` doesn't write, the app's own
// pictures, and the first iOS that the app runs on. It follows every `npx cap sync`; what is there already stays as it is.
import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { drawPhonePictures } from './phone-pictures.mjs';

const permissions = ['ACCESS_COARSE_LOCATION', 'ACCESS_FINE_LOCATION', 'READ_CALENDAR', 'WRITE_CALENDAR'];

const notificationIcon = 'com.google.firebase.messaging.default_notification_icon';

const calendar = 'Tallivo Care copies your appointments into your calendar.';
const location = 'Tallivo Care shows the clinics near you.';
/**
 * The texts that an iPhone shows when the app first asks for a permission. Some are never shown, but plug-ins refuse to work
 * without them.
 */
export const reasons = {
  NSCalendarsFullAccessUsageDescription: calendar,
  // For versions of iOS before 17.
  NSCalendarsUsageDescription: calendar,
  NSCameraUsageDescription: 'You can take pictures of family members, and for customer support.',
  NSFaceIDUsageDescription: 'You can sign in with Face ID.',
  NSLocationAlwaysAndWhenInUseUsageDescription: location,
  NSLocationWhenInUseUsageDescription: location,
  NSPhotoLibraryAddUsageDescription: 'Tallivo Care adds pictures to your library only where you ask for it.',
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

const pushMessage = `
    func application(
        _ application: UIApplication,
        didReceiveRemoteNotification userInfo: [AnyHashable: Any],
        fetchCompletionHandler completionHandler: @escaping (UIBackgroundFetchResult) -> Void
    ) {
        NotificationCenter.default.post(name: Notification.Name("didReceiveRemoteNotification"), object: nil, userInfo: userInfo)
        completionHandler(.newData)
    }
`;

/** Prepares the native projects that a folder holds. */
export function preparePhones(root) {
  const manifest = join(root, 'android/app/src/main/AndroidManifest.xml');
  complete(manifest, '</manifest>', permissions.map(use));
  complete(manifest, '</application>', [
    [notificationIcon, `    <meta-data android:name="${notificationIcon}" android:resource="@drawable/notification" />\n    `],
  ]);
  complete(join(root, 'ios/App/App/Info.plist'), '</dict>', Object.entries(reasons).map(explain));
  complete(join(root, 'ios/App/App/AppDelegate.swift'), '}', [
    ['didRegisterForRemoteNotificationsWithDeviceToken', pushToken],
    ['didReceiveRemoteNotification', pushMessage],
  ]);
  leaveOutOldestIphones(join(root, 'ios/App/App.xcodeproj/project.pbxproj'));
  drawPhonePictures(root);
  for (const folder of ['android/app/src/main/assets/public', 'ios/App/App/public']) removePackedCopies(join(root, folder));
}

/** New Xcode projects begin at iOS 15.0, which lacks what the app can't do without. The build writes its scripts for 15.6. */
function leaveOutOldestIphones(project) {
  if (!existsSync(project)) return;
  const old = readFileSync(project, 'utf8');
  const raised = old.replaceAll('IPHONEOS_DEPLOYMENT_TARGET = 15.0;', 'IPHONEOS_DEPLOYMENT_TARGET = 15.6;');
  if (raised !== old) writeFileSync(project, raised);
}

/** Removes the Brotli copies: the app loads its files from the phone itself, where Capacitor never sends such a copy. */
function removePackedCopies(folder) {
  if (!existsSync(folder)) return;
  const copies = readdirSync(folder, { recursive: true }).filter(name => name.endsWith('.br'));
  for (const name of copies) rmSync(join(folder, name));
}

const use = name => [`android.permission.${name}"`, `    <uses-permission android:name="android.permission.${name}" />\n`];
const explain = ([key, text]) => [`<key>${key}</key>`, `\t<key>${key}</key>\n\t<string>${text}</string>\n`];

/** Adds missing texts to a file, before the last `end` in it. A text is missing if the file doesn't contain its mark. */
function complete(file, end, texts) {
  if (!existsSync(file)) return;
  const old = readFileSync(file, 'utf8');
  const missing = texts.filter(([mark]) => !old.includes(mark)).map(([, text]) => text);
  const place = old.lastIndexOf(end);
  if (place < 0) throw new Error(`${file} has no "${end}".`);
  if (missing.length) writeFileSync(file, old.slice(0, place) + missing.join('') + old.slice(place));
}

if (process.argv[1] === fileURLToPath(import.meta.url)) preparePhones('.');
