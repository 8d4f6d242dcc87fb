import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { CustomText } from './CustomText';
import { SpokenArea } from './SpokenArea';

/** Screen readers tell changes only: a text that stands there from the beginning has to come a little later. */
const LATER = 100;

/** Told by screen readers when it appears, and each time it changes; nobody sees it. */
export function SpokenText({ text }: { text: string }) {
  const [told, setTold] = useState('');
  useEffect(() => {
    const timer = setTimeout(() => setTold(text), LATER);
    return () => clearTimeout(timer);
  }, [text]);
  return (
    <SpokenArea says={told} accessibilityElementsHidden style={styles.unseen}>
      <CustomText desc={told} small />
    </SpokenArea>
  );
}

const styles = StyleSheet.create({
  // Of what can't be seen at all, Android tells nothing.
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0.01 },
});
