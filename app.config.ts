import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: 'Tavo.fit',
  slug: 'tavo-fit',
  version: '1.0.0',
  scheme: 'tavofit',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  platforms: ['android', 'ios', 'web'],
  android: { package: 'fit.tavo.app', versionCode: 1 },
  ios: { bundleIdentifier: 'fit.tavo.app', buildNumber: '1', supportsTablet: false },
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
};

export default config;
