import { useEffect } from 'react';
import type { Ref } from 'react';
import { AccessibilityInfo, Platform, View } from 'react-native';
import type { ViewProps } from 'react-native';

interface SpokenAreaProps extends ViewProps {
  ref?: Ref<View>;
  /** What stands in it; nothing for now, or a text. */
  says: string | undefined;
}

/** A part of a page of which screen readers tell each change by themselves, wherever somebody is on the page. */
export function SpokenArea({ says, ...view }: SpokenAreaProps) {
  useEffect(() => {
    // iPhones know no live regions. In a queue, one text doesn't cut the other off.
    if (says && Platform.OS === 'ios') AccessibilityInfo.announceForAccessibilityWithOptions(says, { queue: true });
  }, [says]);
  return <View aria-live="polite" {...view} />;
}
