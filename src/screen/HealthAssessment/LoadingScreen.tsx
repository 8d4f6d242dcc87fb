import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Spinner } from '@/components/Spinner';
import { SpokenArea } from '@/components/SpokenArea';
import { colorSchemes } from '@/components/theme';
import { LoadingScreenData, SmallTextData } from './LoadingScreenData';

interface LoadingScreenProps {
  loading?: boolean;
  /** Which texts to show: "load1" or "load2". */
  renderText?: string;
  name?: string;
}

const texts: Partial<Record<string, readonly string[]>> = {
  load1: [
    'Leading medical researchers have laid down some guidelines on diabetes risk assessment.',
    "Let's see what they have to say about you..",
  ],
  load2: ['We are calculating your score...'],
};

/** Thanks somebody while their answers are on their way. What it shows at first stays. */
export default function LoadingScreen(props: LoadingScreenProps) {
  const [{ loading = false, renderText = '', name = '' }] = useState(props);
  const thanks = `Thanks, ${name}!`;
  const words = texts[renderText] ?? [];
  return (
    <SpokenArea says={[thanks, ...words].join(' ')} style={styles.page}>
      <LoadingScreenData loadimage textval={thanks} />
      {words.map((text) => (
        <SmallTextData key={text} textval={text} />
      ))}
      {loading && <Spinner colour={colorSchemes.white} />}
    </SpokenArea>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', gap: 20, backgroundColor: colorSchemes.appThemeblue },
});
