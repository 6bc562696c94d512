import type { ExpoConfig } from 'expo/config';

import packageJson from './package.json';

/** Each text style names one of these; the files carry the same names. */
const fontFaces = [
  'PlusJakartaSans_400Regular',
  'PlusJakartaSans_500Medium',
  'PlusJakartaSans_600SemiBold',
  'PlusJakartaSans_700Bold',
  'PlusJakartaSans_800ExtraBold',
  'FunnelDisplay_700Bold',
  'Newsreader_500MediumItalic',
];

/** Its links open the installed app, once it names the app's signature in /.well-known/assetlinks.json. */
const webHost = new URL(process.env.ZELMORA_WEB_URL || 'https://zelmora.app').hostname;

/** Named when a build is made for people; without them it runs all the same, without push and updates. */
const googleServicesFile = process.env.ZELMORA_GOOGLE_SERVICES;
const updatesUrl = process.env.ZELMORA_UPDATES_URL;

/** A release build leaves out code that nobody seems to call, and the payment sheet is called by name. */
const paymentSheetRules = `
-keepattributes *Annotation*
-dontwarn com.razorpay.**
-dontwarn proguard.annotation.**
-keep class com.razorpay.** {*;}
-keepclasseswithmembers class * {
  public void onPayment*(...);
}`;

/** The store takes each number once, and only a higher one: 1.2.3 is 1002003. */
const versionCode = packageJson.version.split('.').reduce((code, part) => code * 1000 + Number(part), 0);

const config: ExpoConfig = {
  name: 'zelmora',
  slug: 'zelmora',
  scheme: 'zelmora',
  version: packageJson.version,
  orientation: 'default',
  userInterfaceStyle: 'automatic',
  platforms: ['android', 'web'],
  icon: './assets/icons/icon.png',
  android: {
    package: 'app.zelmora',
    versionCode,
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: [{ scheme: 'https', host: webHost }],
      },
    ],
    adaptiveIcon: { foregroundImage: './assets/icons/adaptive.png', backgroundColor: '#3F66EA' },
    // Packages bring these, and the store asks what they are for: nothing here uses them.
    blockedPermissions: [
      'android.permission.READ_MEDIA_IMAGES',
      'android.permission.READ_MEDIA_VIDEO',
      'android.permission.READ_MEDIA_AUDIO',
      'android.permission.WRITE_SETTINGS',
      'android.permission.SYSTEM_ALERT_WINDOW',
    ],
    ...(googleServicesFile && { googleServicesFile }),
  },
  // An update reaches only the builds whose native code is the same.
  ...(updatesUrl && { updates: { url: updatesUrl }, runtimeVersion: { policy: 'fingerprint' } }),
  web: { bundler: 'metro', output: 'single', favicon: './assets/icons/favicon.png' },
  plugins: [
    ['expo-router', { root: 'screens', sitemap: false }],
    './scripts/native/roomyStorage',
    './scripts/native/freshLinks',
    // A backup would bring saved secrets to a new phone without the keys that open them.
    'expo-secure-store',
    ['expo-build-properties', { android: { extraProguardRules: paymentSheetRules } }],
    [
      'expo-notifications',
      { icon: './assets/icons/notification.png', color: '#3F66EA', defaultChannel: 'default' },
    ],
    [
      'expo-splash-screen',
      {
        image: './assets/icons/splash-light.png',
        imageWidth: 120,
        backgroundColor: '#EDEFF4',
        dark: { image: './assets/icons/splash-dark.png', backgroundColor: '#0D111C' },
      },
    ],
    // A browser takes its fonts from public/index.html.
    ['expo-font', { fonts: fontFaces.map((face) => `./assets/fonts/${face}.ttf`) }],
  ],
  experiments: { reactCompiler: true, chunking: { mode: 'granular' } },
  extra: { router: { root: 'screens', sitemap: false } },
};

export default config;
