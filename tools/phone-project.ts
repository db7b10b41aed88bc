// Capacitor runs this after each `cap add` and `cap sync`: it adds to the generated project what the plugins need.
import { globSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import deployment from '../deployment.json' with { type: 'json' };

const IOS_SETTINGS = {
  // iOS ends an app that asks for one of these without saying why.
  NSCameraUsageDescription: 'A câmera é usada para fotografar as tarefas da loja e as entregas.',
  NSPhotoLibraryUsageDescription: 'A galeria é usada para escolher as fotos que você envia.',
  NSPhotoLibraryAddUsageDescription: 'As fotos que você baixa são salvas na galeria.',
  NSMicrophoneUsageDescription: 'O microfone é usado para ditar textos e gravar vídeos.',
  NSSpeechRecognitionUsageDescription: 'O reconhecimento de fala escreve o que você dita.',
  // The push service could ask for it, and the App Store wants a reason for that alone.
  NSLocationWhenInUseUsageDescription: 'O aplicativo não usa a sua localização.',
  // Downloads show in the Files app.
  UIFileSharingEnabled: true,
  LSSupportsOpeningDocumentsInPlace: true,
};

/** Older Androids let an app into the folder "Documents" only with these. */
const STORAGE_PERMISSIONS = `
    <uses-permission android:name="android.permission.READ_EXTERNAL_STORAGE" android:maxSdkVersion="32" />
    <uses-permission android:name="android.permission.WRITE_EXTERNAL_STORAGE" android:maxSdkVersion="29" />`;

/** Newer ones hide the phone's speech recogniser from an app that does not name it. */
const RECOGNISER = `
    <queries>
        <intent>
            <action android:name="android.speech.RecognitionService" />
        </intent>
    </queries>`;

/** The links that `LinksService` opens. */
const LINKS = ['HomePage', 'PhotosReportPage'];

function completeInfoList(list: string): string {
  const missing = Object.entries(IOS_SETTINGS)
    .filter(([key]) => !list.includes(`<key>${key}</key>`))
    .map(
      ([key, value]) =>
        `\t<key>${key}</key>\n\t${value === true ? '<true/>' : `<string>${value}</string>`}\n`,
    );
  return insert(list, /(?=<\/dict>\s*<\/plist>)/, missing.join(''));
}

function completeManifest(generated: string): string {
  // The public address may have changed since the last run.
  let manifest = generated.replace(/\s*<!-- pelomar -->[^]*?<!-- \/pelomar -->/g, '');
  const add = (place: RegExp, entries: string) =>
    (manifest = insert(manifest, place, `\n    <!-- pelomar -->${entries}\n    <!-- /pelomar -->`));

  add(/(?=\s*<\/manifest>)/, STORAGE_PERMISSIONS + RECOGNISER);
  const address = URL.parse(deployment.publicUrl);
  if (address?.protocol === 'https:') add(/(?=\s*<\/activity>)/, linkFilter(address));
  else console.warn('No link will open the app: "publicUrl" in deployment.json is no https address.');

  return manifest.includes('requestLegacyExternalStorage')
    ? manifest
    : insert(manifest, /(?<=<application)\b/, '\n        android:requestLegacyExternalStorage="true"');
}

function linkFilter({ hostname, pathname }: URL): string {
  const folder = pathname.replace(/\/*$/, '/');
  const paths = LINKS.map((link) => `\n                <data android:pathPrefix="${folder}${link}" />`);
  return `
            <intent-filter android:autoVerify="true">
                <action android:name="android.intent.action.VIEW" />
                <category android:name="android.intent.category.DEFAULT" />
                <category android:name="android.intent.category.BROWSABLE" />
                <data android:scheme="https" android:host="${hostname}" />${paths.join('')}
            </intent-filter>`;
}

/** Android's build tool refuses a plugin that names its old file of rules, which only shows in a build. */
function checkPlugins(): void {
  const folders = readFileSync('android/capacitor.settings.gradle', 'utf8').matchAll(/new File\('(.+)'\)/g);
  for (const [, folder] of folders)
    for (const file of globSync(join('android', folder, 'build.gradle*')))
      if (readFileSync(file, 'utf8').includes('proguard-android.txt'))
        throw new Error(`Android cannot build ${file}: it names "proguard-android.txt"`);
}

function insert(text: string, place: RegExp, addition: string): string {
  if (!place.test(text)) throw new Error(`The generated project has no place ${place}`);
  return text.replace(place, () => addition);
}

function edit(file: string, complete: (text: string) => string): void {
  writeFileSync(file, complete(readFileSync(file, 'utf8')));
}

const platform = process.env['CAPACITOR_PLATFORM_NAME'];
if (platform === 'ios') edit('ios/App/App/Info.plist', completeInfoList);
if (platform === 'android') {
  edit('android/app/src/main/AndroidManifest.xml', completeManifest);
  checkPlugins();
}
