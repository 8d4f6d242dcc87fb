/*
 * A round button that opens a column of smaller ones beneath it. One animated value between 0 and
 * 1 drives the turn of the plus and the fading and sliding of the entries, which get it through a
 * context along with the function that folds the column. The column is mounted before it unfolds
 * and taken away only after it has folded.
 */
import { createContext, useContext, useEffect, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { colorSchemes, themeColour } from '@/components/theme';
import { useAppSelector } from '@/store';
import { isIndigoEdition } from '@/store/selectors';

/**
 * In milliseconds, used for both the animation and the timer that removes the column; if they
 * differed, the column would vanish too early or linger unseen.
 */
const FOLDING = 300;

/**
 * The default lets an entry outside a column work too: folding does nothing, and the value 1 makes
 * it fully visible.
 */
const Column = createContext({ fold: () => {}, unfolding: new Animated.Value(1) });

/** A round "+" that unfolds a short column of buttons. */
export function FAB({ children }: { children: ReactNode }) {
  const indigo = useAppSelector(isIndigoEdition);
  const [open, setOpen] = useState(false);
  // Made once by the initialiser, so redrawing doesn't replace the value in the middle of an
  // animation.
  const [unfolding] = useState(() => new Animated.Value(0));
  const folded = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(folded.current), []);

  const move = (toValue: 0 | 1) =>
    Animated.timing(unfolding, { toValue, duration: FOLDING, useNativeDriver: false }).start();
  // The column stays mounted for the 300 ms of the animation, and open stays true with it. A
  // second tap in that time therefore folds again, and clearing the old timer leaves just one
  // running.
  const fold = () => {
    move(0);
    clearTimeout(folded.current);
    folded.current = setTimeout(() => setOpen(false), FOLDING);
  };
  const unfold = () => {
    setOpen(true);
    move(1);
  };
  // Halfway the turn is 112.5 degrees; at 225, half a turn and 45 degrees, the plus looks like a
  // cross.
  const rotate = unfolding.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '225deg'] });

  return (
    <View style={styles.place}>
      <Pressable
        nativeID={open ? 'close' : 'open'}
        accessibilityRole="button"
        accessibilityLabel={open ? 'Close the quick entries' : 'Quick entries'}
        aria-expanded={open}
        onPress={open ? fold : unfold}
      >
        <Animated.View style={[styles.button, { transform: [{ rotate }] }]}>
          <CustomText desc="+" regular style={[styles.plus, { color: themeColour(indigo) }]} />
        </Animated.View>
      </Pressable>
      {open && (
        <View style={styles.column}>
          <Column value={{ fold, unfolding }}>{children}</Column>
        </View>
      )}
    </View>
  );
}

interface SubButtonProps {
  label: string;
  onPress: () => void;
  children: ReactNode;
}

/** One entry of the column; a tap folds it before anything else happens. */
export function SubButton({ label, onPress, children }: SubButtonProps) {
  const { fold, unfolding } = useContext(Column);
  // An entry starts 30 below its place, is 15 below at halfway and ends where it belongs.
  const translateY = unfolding.interpolate({ inputRange: [0, 1], outputRange: [30, 0] });
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={() => {
        // Folding only starts the animation and the timer, so the action follows at once without
        // waiting for them.
        fold();
        onPress();
      }}
      style={({ pressed }) => pressed && styles.pressed}
    >
      {/* Only the picture moves: a button that slips from under the finger loses the tap. */}
      <Animated.View style={[styles.button, { opacity: unfolding, transform: [{ translateY }] }]}>
        {children}
      </Animated.View>
    </Pressable>
  );
}

/**
 * The column begins at 60: the button's 50 and a gap of 10, the same as between entries.
 */
const styles = StyleSheet.create({
  place: { width: 50, height: 50, zIndex: 2 },
  button: {
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.white,
    boxShadow: '0px 3px 10px rgba(0, 0, 0, 0.2)',
  },
  plus: { fontSize: 36, lineHeight: 42 },
  column: { position: 'absolute', top: 60, width: 50, gap: 10 },
  pressed: { opacity: 0.5 },
});
