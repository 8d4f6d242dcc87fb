import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { Circle, Svg } from 'react-native-svg';
import { wantsLessMotion } from '../../lessMotion';
import { dash, GROWS_FOR, lifted } from './types';
import type { GrowingArcProps } from './types';

const MovedCircle = Animated.createAnimatedComponent(Circle);

/** The filled part of a ring. The phone moves it to a new value by itself, without the app drawing it again. */
export function GrowingArc(arc: GrowingArcProps) {
  const { size, radius, lineWidth, colour, start, sweep, percent, cap, growsFor = GROWS_FOR } = arc;
  const [shown] = useState(() => new Animated.Value(0));
  const centre = size / 2;

  useEffect(() => {
    Animated.timing(shown, {
      toValue: percent,
      duration: wantsLessMotion() ? 0 : growsFor,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: true,
    }).start();
  }, [percent, shown, growsFor]);

  if (percent <= 0) return null;
  return (
    <View style={[styles.layer, { transform: [{ rotate: `${start}deg` }] }]}>
      <Svg width={size} height={size}>
        <MovedCircle
          cx={centre}
          cy={centre}
          r={radius}
          fill="none"
          stroke={colour}
          strokeWidth={lineWidth}
          strokeLinecap="round"
          strokeDasharray={dash(arc)}
          strokeDashoffset={shown.interpolate({ inputRange: [0, 100], outputRange: [lifted(arc, 0), 0] })}
        />
      </Svg>
      {cap > 0 && (
        <Animated.View
          style={[
            styles.layer,
            {
              transform: [
                { rotate: shown.interpolate({ inputRange: [0, 100], outputRange: ['0deg', `${sweep}deg`] }) },
              ],
            },
          ]}
        >
          <Svg width={size} height={size}>
            <Circle cx={centre + radius} cy={centre} r={cap} fill={colour} />
          </Svg>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ layer: StyleSheet.absoluteFill });
