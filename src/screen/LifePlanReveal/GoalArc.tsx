import { useEffect, useState } from 'react';
import type { ComponentType } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import type { PictureProps } from '@/assets/pictures/frame';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { Path, Svg } from '@/components/vector';

export interface Goal {
  goal: string;
  value: string | null | undefined;
  description: string | null | undefined;
  picture: ComponentType<PictureProps>;
}

const PICTURE = 60;
const FADE_MILLISECONDS = 1000;

/** The goals of ninety days, one after the other along a half circle. */
export function GoalArc({ goals }: { goals: readonly Goal[] }) {
  const { width } = useAppWindow();
  const [height, setHeight] = useState(0);
  const [opacities] = useState(() => goals.map(() => new Animated.Value(0)));
  useEffect(() => {
    const fade = (value: Animated.Value) =>
      Animated.timing(value, { toValue: 1, duration: FADE_MILLISECONDS, easing: Easing.linear, useNativeDriver: true });
    const reveal = Animated.sequence(opacities.map(fade));
    reveal.start();
    return () => reveal.stop();
  }, [opacities]);

  /** Across and down from the middle of the left edge. */
  const radius = { across: width * 0.34, down: height / 2 };
  const half = (inset: number) => {
    const [across, down] = [radius.across - inset, Math.max(radius.down - inset, 0)];
    return `M0 ${radius.down - down}A${across} ${down} 0 0 1 0 ${radius.down + down}`;
  };
  /** Where the arc stands at the middle of a row. */
  const distance = (place: number) => {
    const part = (2 * place + 1) / goals.length - 1;
    return radius.across * Math.sqrt(1 - part * part);
  };

  return (
    <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} style={styles.goals}>
      {height > 0 && (
        <View style={StyleSheet.absoluteFill}>
          <Svg width={radius.across + 2} height={height}>
            <Path d={half(1)} fill="none" stroke={colorSchemes.borderGray} strokeWidth={1} />
            <Path d={half(PICTURE / 2 + 10)} fill={colorSchemes.qvBlue} />
          </Svg>
          <View style={[styles.disc, { width: radius.across - PICTURE / 2 - 12 }]}>
            <CustomText desc="90 day" h5 semibold center textColor={colorSchemes.white} />
            <CustomText desc="Goals" h3 bold center textColor={colorSchemes.white} />
          </View>
        </View>
      )}
      {goals.map(({ goal, value, description, picture: Picture }, place) => (
        <Animated.View
          key={goal}
          style={[styles.goal, { opacity: opacities[place], paddingLeft: distance(place) - PICTURE / 2 }]}
        >
          <Picture size={PICTURE} />
          <View style={styles.texts}>
            <View style={styles.head}>
              <CustomText accessibilityRole="header" desc={goal} p1 bold textColor={colorSchemes.black} />
              {value ? (
                <View style={styles.value}>
                  <CustomText desc={value} p3 regular textColor={colorSchemes.appButtonTheme} />
                </View>
              ) : null}
            </View>
            <CustomText desc={description ?? ''} p4 regular textColor={colorSchemes.black} />
          </View>
        </Animated.View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  goals: { flexGrow: 1, maxHeight: 560, marginVertical: 'auto', marginLeft: -16 },
  disc: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  goal: { flex: 1, flexBasis: 'auto', minHeight: 74, flexDirection: 'row', alignItems: 'center', gap: 8 },
  texts: { flex: 1, gap: 2 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 2 },
  value: {
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colorSchemes.appButtonTheme,
    paddingHorizontal: 8,
    paddingVertical: 2,
  },
});
