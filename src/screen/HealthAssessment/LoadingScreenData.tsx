import { StyleSheet, View } from 'react-native';
import { BandMark } from '@/assets/pictures/assessmentMarks';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';

/** A greeting in the middle of the page. */
export function LoadingScreenData({ textval, loadimage = false }: { textval: string; loadimage?: boolean }) {
  const { width } = useAppWindow();
  return (
    <View style={styles.greeting}>
      {loadimage && <BandMark mark="low" size={width * 0.05} />}
      <CustomText desc={textval} h4 bold center textColor={colorSchemes.white} style={styles.text} />
    </View>
  );
}

export const SmallTextData = ({ textval }: { textval: string }) => (
  <CustomText desc={textval} p1 regular center textColor={colorSchemes.white} style={styles.text} />
);

const styles = StyleSheet.create({
  greeting: { alignItems: 'center', gap: 16 },
  text: { width: '70%', alignSelf: 'center' },
});
