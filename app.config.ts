import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: 'Tavo.fit',
  slug: 'tavo-fit',
  version: '1.0.0',
  // Google's sign-in returns to the app by the name of its package.
  scheme: ['tavofit', 'fit.tavo.app'],
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  // `scripts/drawIcons.ts` draws the icons.
  icon: './src/assets/icons/icon.png',
  platforms: ['android', 'ios', 'web'],
  android: {
    package: 'fit.tavo.app',
    versionCode: 1,
    adaptiveIcon: {
      foregroundImage: './src/assets/icons/icon-android.png',
      monochromeImage: './src/assets/icons/icon-one-colour.png',
      backgroundColor: '#0c608a',
    },
    // A copy of the stored profile and plan in somebody's cloud would outlive the sign-out.
    allowBackup: false,
    // Google's push service finds the app by this file; without it a build gets no messages.
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
    // The template asks to draw over other apps, which only development builds do.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
    permissions: [
      'READ_PHONE_STATE',
      'READ_MEDIA_IMAGES',
      'BLUETOOTH_SCAN',
      'BLUETOOTH_CONNECT',
      'BLUETOOTH_ADVERTISE',
      ...[
        'STEPS',
        'BLOOD_GLUCOSE',
        'SLEEP',
        'BLOOD_PRESSURE',
        'WEIGHT',
        'BODY_FAT',
        'ACTIVE_CALORIES_BURNED',
        'TOTAL_CALORIES_BURNED',
      ].map((kind) => `android.permission.health.READ_${kind}`),
    ],
  },
  ios: {
    bundleIdentifier: 'fit.tavo.app',
    buildNumber: '1',
    supportsTablet: false,
    infoPlist: {
      // Else no film can turn; the app itself stays upright by the plugin below.
      UISupportedInterfaceOrientations: [
        'UIInterfaceOrientationPortrait',
        'UIInterfaceOrientationLandscapeLeft',
        'UIInterfaceOrientationLandscapeRight',
      ],
      // The payment apps that the payment sheet may look for.
      LSApplicationQueriesSchemes: ['tez', 'phonepe', 'paytmmp'],
    },
  },
  plugins: [
    // Unless they are told others, these libraries give the same reason for every app, also for what it doesn't use.
    ['expo-camera', { cameraPermission: 'Tavo.fit takes the photos of meals and reports that you add or send.' }],
    ['expo-image-picker', { photosPermission: 'Tavo.fit adds or sends the photos that you choose.' }],
    [
      'expo-location',
      {
        locationWhenInUsePermission: 'Tavo.fit finds your city, to show you what is offered there.',
        locationAlwaysAndWhenInUsePermission: false,
        locationAlwaysPermission: false,
        motionUsagePermission: false,
      },
    ],
    ['expo-audio', { microphonePermission: 'Tavo.fit records the voice notes that you send.' }],
    ['expo-screen-orientation', { initialOrientation: 'PORTRAIT_UP' }],
    ['expo-notifications', { icon: './src/assets/icons/notification.png', color: '#0c608a' }],
    // Health Connect's least.
    ['expo-build-properties', { android: { minSdkVersion: 26 } }],
    'react-native-health-connect',
    [
      '@kingstinct/react-native-healthkit',
      {
        NSHealthShareUsageDescription: 'Tavo.fit shows your steps, sleep and readings beside your life plan.',
        NSHealthUpdateUsageDescription: false,
        background: false,
      },
    ],
    [
      'react-native-nfc-manager',
      { nfcPermission: 'Tavo.fit reads the glucose sensor that you wear.', includeNdefEntitlement: false },
    ],
    './scripts/withNfcLaunch',
    './scripts/withNewIntents',
    [
      'react-native-ble-manager',
      { bluetoothAlwaysPermission: 'Tavo.fit reads your weight from your Bluetooth scale.' },
    ],
    ['expo-splash-screen', { image: './src/assets/icons/splash.png', imageWidth: 120, backgroundColor: '#ffffff' }],
  ],
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
};

export default config;
