import { CodeGenerator, withMainActivity } from 'expo/config-plugins';
import type { ConfigPlugin } from 'expo/config-plugins';

const ADDED = 'what-opens-the-app';

/**
 * Android opens an app that it has ended with whatever had opened it the first time, a touch of a sensor, a link or a
 * message of days ago, and hands over the present one only afterwards, before the app can hear it.
 */
const withNewIntents: ConfigPlugin = (config) =>
  withMainActivity(config, (android) => {
    const insert = (src: string, tag: string, anchor: RegExp, lines: string[]) =>
      CodeGenerator.mergeContents({ src, tag, anchor, offset: 0, comment: '//', newSrc: lines.join('\n') }).contents;
    const created = insert(android.modResults.contents, `${ADDED}-again`, /super\.onCreate\(/, [
      '    val fromHistory = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0',
      '    if (savedInstanceState != null || fromHistory) {',
      '      intent = android.content.Intent(android.content.Intent.ACTION_MAIN)',
      '    }',
    ]);
    android.modResults.contents = insert(created, `${ADDED}-now`, /override fun onCreate\(/, [
      '  override fun onNewIntent(intent: android.content.Intent) {',
      '    setIntent(intent)',
      '    super.onNewIntent(intent)',
      '  }',
      '',
    ]);
    return android;
  });

export default withNewIntents;
