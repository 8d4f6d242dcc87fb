import { useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import type { GestureResponderEvent, StyleProp, ViewStyle } from 'react-native';

interface DragAreaProps {
  axis: 'x' | 'y';
  /** Takes the finger from its first touch on; else only once it clearly moves along the axis. */
  atOnce?: boolean;
  /** Leaves the mouse to whoever marks words with it. */
  byFinger?: boolean;
  onMove?: (by: number) => void;
  /** The way made, and whether it was flung. A drag that something else took over ends at 0. */
  onEnd: (by: number, flung: boolean) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const TAKEN_FROM = 8;
/** In points a millisecond. */
const FLUNG_FROM = 0.5;

/** Of a browser's events; a phone knows only fingers. */
const isMouse = ({ nativeEvent }: GestureResponderEvent) => 'type' in nativeEvent && nativeEvent.type === 'mousemove';

/** Follows a finger or the mouse that drags its content along one axis; taps reach the content as usual. */
export function DragArea({ axis, atOnce = false, byFinger = false, onMove, onEnd, style, children }: DragAreaProps) {
  const start = useRef({ x: 0, y: 0, time: 0 });
  const [held, setHeld] = useState(false);

  const begin = ({ nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent) => {
    start.current = { x: pageX, y: pageY, time: timestamp };
  };
  const way = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    const [x, y] = [pageX - start.current.x, pageY - start.current.y];
    return axis === 'x' ? { along: x, across: y } : { along: y, across: x };
  };
  const end = (by: number, flung: boolean) => {
    setHeld(false);
    onEnd(by, flung);
  };

  return (
    <View
      onStartShouldSetResponderCapture={(event) => {
        begin(event);
        return false;
      }}
      onStartShouldSetResponder={() => atOnce}
      onMoveShouldSetResponderCapture={(event) => {
        if (byFinger && isMouse(event)) return false;
        const { along, across } = way(event);
        return Math.abs(along) > TAKEN_FROM && Math.abs(along) > 2 * Math.abs(across);
      }}
      onResponderTerminationRequest={() => false}
      onResponderGrant={() => {
        setHeld(true);
        // Else a page that scrolls takes the finger over on an Android phone.
        return true;
      }}
      onResponderMove={(event) => onMove?.(way(event).along)}
      onResponderRelease={(event) => {
        const { along } = way(event);
        end(along, Math.abs(along) > FLUNG_FROM * (event.nativeEvent.timestamp - start.current.time));
      }}
      onResponderTerminate={() => end(0, false)}
      // Else a mouse that lets go over a button would press it.
      style={[styles[axis], byFinger && marksWords && styles.marked, style, held && styles.held]}
    >
      {children}
    </View>
  );
}

/** Where a mouse is at hand. A finger that is held down copies instead, which a browser's own marking would prevent. */
const marksWords = Platform.OS === 'web' && matchMedia('(pointer: fine)').matches;

const styles = StyleSheet.create({
  // Keeps a browser from marking text, and from scrolling the page along the same axis.
  x: { userSelect: 'none', touchAction: 'pan-y' } as ViewStyle,
  y: { userSelect: 'none', touchAction: 'none' } as ViewStyle,
  marked: { userSelect: 'auto' } as ViewStyle,
  held: { pointerEvents: 'box-only' },
});
