import { StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { colorSchemes } from '@/components/theme';
import { CustomButton } from './CustomButton';
import type { CustomButtonProps } from './CustomButton';

export interface BarControl extends Pick<CustomButtonProps, 'desc' | 'actionPress' | 'disabled'> {
  /** Not what most people want here. */
  secondary?: boolean;
}

/** What can be done at the foot of a page: one control, or two side by side. Each page has a bar of its own. */
export function BottomBar({ controls }: { controls: readonly BarControl[] }) {
  const { width } = useAppWindow();
  return (
    <View style={styles.bar}>
      {controls.map(({ secondary, ...control }) => (
        <CustomButton
          key={control.desc}
          {...control}
          width={width * (controls.length > 1 ? 0.42 : 0.88)}
          backgroundColor={secondary ? colorSchemes.boxbgcolor : colorSchemes.appButtonTheme}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: '88%',
    alignSelf: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: 8,
    paddingBottom: 20,
  },
});
