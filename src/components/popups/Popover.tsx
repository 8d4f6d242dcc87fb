import { useRef, useState } from 'react';
import type { ReactNode, RefObject } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppLayer } from './AppLayer';
import { ClearOfBars } from './ClearOfBars';
import { TapOutside } from './TapOutside';
import { cardShadow, colorSchemes } from '../theme';

interface PopoverProps {
  visible: boolean;
  /** The control at which it opens. */
  anchor: RefObject<View | null>;
  /** Called for a tap beside it, the back button and Escape. */
  onClose: () => void;
  /** Where it opens when there is room. */
  side?: 'above' | 'below';
  width?: number;
  children: ReactNode;
}

interface Place {
  left: number;
  top?: number;
  bottom?: number;
  maxHeight: number;
}

const MARGIN = 12;
const GAP = 8;
const LEAST_ROOM = 160;

type Box = Record<'x' | 'y' | 'width' | 'height', number>;

/** Beside the control, inside the frame, on the wished side unless only the other one has room. */
export function placeAt(control: Box, frame: Box, width: number, side: 'above' | 'below'): Place {
  const above = control.y - frame.y - GAP - MARGIN;
  const below = frame.y + frame.height - control.y - control.height - GAP - MARGIN;
  const goesBelow = side === 'below' ? below >= LEAST_ROOM || below >= above : above < LEAST_ROOM && below > above;
  const middle = control.x - frame.x + control.width / 2;
  const left = Math.max(Math.min(middle - width / 2, frame.width - width - MARGIN), MARGIN);
  return goesBelow
    ? { left, maxHeight: below, top: control.y - frame.y + control.height + GAP }
    : { left, maxHeight: above, bottom: frame.y + frame.height - control.y + GAP };
}

/** A small card at a control, over the app. */
export function Popover({ visible, anchor, onClose, side = 'above', width = 240, children }: PopoverProps) {
  const frame = useRef<View>(null);
  const [place, setPlace] = useState<Place>();
  const find = () =>
    frame.current?.measureInWindow((x, y, frameWidth, height) =>
      anchor.current?.measureInWindow((controlX, controlY, controlWidth, controlHeight) =>
        setPlace(
          placeAt(
            { x: controlX, y: controlY, width: controlWidth, height: controlHeight },
            { x, y, width: frameWidth, height },
            width,
            side,
          ),
        ),
      ),
    );
  return (
    <AppLayer visible={visible} onRequestClose={onClose} animation="fade">
      <ClearOfBars colour="rgba(27, 43, 52, 0.25)">
        <View ref={frame} onLayout={find} style={styles.frame}>
          <TapOutside onPress={onClose} />
          <View style={[styles.card, { width }, place ?? styles.unplaced]}>
            <ScrollView style={styles.scroll}>{children}</ScrollView>
          </View>
        </View>
      </ClearOfBars>
    </AppLayer>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  card: { position: 'absolute', borderRadius: 18, backgroundColor: colorSchemes.white, ...cardShadow },
  unplaced: { opacity: 0 },
  scroll: { flexGrow: 0, flexShrink: 1, borderRadius: 18 },
});
