import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: 'Tavo.fit',
  slug: 'tavo-fit',
  version: '1.0.0',
  // Google's sign-in returns to the app by the name of its package.
  scheme: ['tavofit', 'fit.tavo.app'],
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  platforms: ['android', 'ios', 'web'],
  android: {
    package: 'fit.tavo.app',
    versionCode: 1,
    permissions: [
      'READ_PHONE_STATE',
      'READ_MEDIA_IMAGES',
      'BLUETOOTH_SCAN',
      'BLUETOOTH_CONNECT',
      'BLUETOOTH_ADVERTISE',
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
    },
  },
  plugins: [
    ['expo-audio', { microphonePermission: 'Tavo.fit records the voice notes that you send to your coaches.' }],
    ['expo-screen-orientation', { initialOrientation: 'PORTRAIT_UP' }],
  ],
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
};

export default config;
