import { useEffect, useEffectEvent, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { Waiting } from '@/components/Waiting';

interface LoadEvents {
  onProgress: () => void;
  onLoaded: () => void;
  onFailed: () => void;
}

interface LoadedViewProps {
  /** Said in place of a document that can't be had. */
  failure: string;
  /** Offers to try again, as a page does and a preview doesn't. */
  retry?: boolean;
  onLoaded?: () => void;
  onFailed?: () => void;
  spinnerColour?: string;
  children: (events: LoadEvents) => ReactNode;
}

/** A server that has been silent for so long won't send the file any more. */
const PATIENCE = 60_000;

/** A document that loads by itself: a spinner until it is there, and a sentence when it can't be had. */
export function LoadedView({ failure, retry = false, onLoaded, onFailed, spinnerColour, children }: LoadedViewProps) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [attempt, setAttempt] = useState(1);
  const [heardOf, setHeardOf] = useState(0);
  const fail = () => {
    if (state !== 'loading') return;
    setState('failed');
    onFailed?.();
  };
  const giveUp = useEffectEvent(fail);
  useEffect(() => {
    if (state !== 'loading') return;
    const timer = setTimeout(() => giveUp(), PATIENCE);
    return () => clearTimeout(timer);
  }, [state, heardOf, attempt]);

  if (state === 'failed') {
    const again = () => {
      setAttempt(attempt + 1);
      setState('loading');
    };
    return (
      <View style={styles.middle}>
        <LoadFailure text={failure} onRetry={retry ? again : undefined} />
      </View>
    );
  }
  return (
    <View key={attempt} style={styles.box}>
      {children({
        onProgress: () => setHeardOf((times) => times + 1),
        onLoaded: () => {
          setState('loaded');
          onLoaded?.();
        },
        onFailed: fail,
      })}
      {state === 'loading' && <Waiting over colour={spinnerColour} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, alignSelf: 'stretch' },
  middle: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
});
