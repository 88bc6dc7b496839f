import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { preparePhones, reasons } from './phone.mjs';

const read = (file: string) => JSON.parse(readFileSync(file, 'utf8'));
const plugins = Object.keys(read('package.json').dependencies)
  .map(name => ({ name, folder: join('node_modules', name) }))
  .filter(({ folder }) => read(join(folder, 'package.json')).capacitor?.ios);

it('every reason that a plug-in wants to give on an iPhone is there, unless the app never asks', () => {
  const neverAsked = [
    'NSCalendarsWriteOnlyAccessUsageDescription',
    'NSMicrophoneUsageDescription',
    'NSRemindersFullAccessUsageDescription',
    'NSRemindersUsageDescription',
  ];
  const wanted = plugins.flatMap(({ folder }) => {
    const sources = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(file => /\.(swift|m|md)$/.test(file));
    return sources.flatMap(file => readFileSync(join(folder, file), 'utf8').match(/NS\w+UsageDescription/g) ?? []);
  });
  expect([...new Set(wanted)].sort()).toEqual([...Object.keys(reasons), ...neverAsked].sort());
});

it('iPhones get every plug-in but the one that Apple refuses', () => {
  const { includePlugins } = read('capacitor.config.json').ios;
  expect(plugins.map(({ name }) => name).filter(name => !includePlugins.includes(name))).toEqual(['capacitor-native-settings']);
});

it('native projects get the app’s pictures and texts once, and keep what was changed by hand', () => {
  const root = mkdtempSync(join(tmpdir(), 'phones-'));
  for (const [system, template] of Object.entries({ android: 'android-template', ios: 'ios-spm-template' })) {
    mkdirSync(join(root, system));
    execFileSync('tar', ['-xzf', `node_modules/@capacitor/cli/assets/${template}.tar.gz`, '-C', join(root, system)]);
  }
  const files = () => {
    const paths = readdirSync(root, { recursive: true, encoding: 'utf8' }).filter(file =>
      /\.(png|xml|plist|swift|pbxproj)$/.test(file),
    );
    return new Map(paths.map(path => [path, readFileSync(join(root, path))]));
  };
  const ownIcon = 'android/app/src/main/res/mipmap-hdpi/ic_launcher.png';
  writeFileSync(join(root, ownIcon), 'own');
  const packed = join(root, 'ios/App/App/public/main.js.br');
  mkdirSync(dirname(packed), { recursive: true });
  writeFileSync(packed, '');
  const before = files();
  preparePhones(root);
  expect(existsSync(packed)).toBe(false);
  const after = files();
  const sizeOf = (picture: Buffer) => picture.subarray(16, 24).toString('hex');
  for (const [path, old] of before) {
    if (!path.endsWith('.png')) continue;
    const picture = after.get(path)!;
    expect(picture.equals(old), path).toBe(path === ownIcon);
    expect(sizeOf(picture), path).toBe(sizeOf(old));
  }
  expect(`${after.get('android/app/src/main/AndroidManifest.xml')}`).toMatch(/@drawable\/notification.*<\/application>/s);
  const versions = `${after.get('ios/App/App.xcodeproj/project.pbxproj')}`.match(/(?<=IPHONEOS_DEPLOYMENT_TARGET = )[\d.]+/g);
  expect([...new Set(versions)]).toEqual(['15.6']);
  preparePhones(root);
  expect(files()).toEqual(after);
  rmSync(root, { recursive: true });
});
