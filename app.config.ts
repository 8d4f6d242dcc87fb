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
    permissions: ['READ_PHONE_STATE', 'READ_MEDIA_IMAGES', 'BLUETOOTH_SCAN', 'BLUETOOTH_CONNECT', 'BLUETOOTH_ADVERTISE'],
  },
  ios: { bundleIdentifier: 'fit.tavo.app', buildNumber: '1', supportsTablet: false },
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
};

export default config;
