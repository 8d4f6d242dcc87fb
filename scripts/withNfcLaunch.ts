/*
 * Adds an intent filter and its meta-data to the main activity of the Android manifest, and writes
 * the XML resource that the meta-data refers to. The reference and the file's name,
 * nfc_tech_filter, have to stay the same.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { AndroidConfig, withAndroidManifest, withDangerousMod } from 'expo/config-plugins';
import type { ConfigPlugin } from 'expo/config-plugins';

const DISCOVERED = 'android.nfc.action.TECH_DISCOVERED';

/** Lets the touch of a glucose sensor open the app on Android. */
const withNfcLaunch: ConfigPlugin = (config) =>
  withDangerousMod(
    withAndroidManifest(config, (android) => {
      const activity = AndroidConfig.Manifest.getMainActivityOrThrow(android.modResults);
      // Filters that the activity already has are kept, as this assignment replaces the whole
      // list.
      activity['intent-filter'] = [
        ...(activity['intent-filter'] ?? []),
        { action: [{ $: { 'android:name': DISCOVERED } }] },
      ];
      Object.assign(activity, {
        'meta-data': [{ $: { 'android:name': DISCOVERED, 'android:resource': '@xml/nfc_tech_filter' } }],
      });
      return android;
    }),
    [
      'android',
      (android) => {
        const folder = join(android.modRequest.platformProjectRoot, 'app/src/main/res/xml');
        // With recursive, missing parents are made and a folder that exists raises no error.
        mkdirSync(folder, { recursive: true });
        writeFileSync(
          join(folder, 'nfc_tech_filter.xml'),
          '<resources><tech-list><tech>android.nfc.tech.NfcV</tech></tech-list></resources>\n',
        );
        return android;
      },
    ],
  );

export default withNfcLaunch;
