/*
 * Shows one picture that can be pinched, dragged and zoomed by wheel, and can report a downward
 * sweep. Each touch event goes through `follow`, which measures the fingers against the hold they
 * began with and lets `moved` work out the new place. `letGo` ends the hold, and a later touch
 * starts afresh. The place is state because it is drawn; the area's size and the hold are refs,
 * since changing them needs no new render.
 */
import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { GestureResponderEvent, ViewStyle } from 'react-native';
import { LoadedView } from './LoadedView';
import { atRest, heldBy, moved, zoomedAt } from './zoom';
import type { Hold, Place } from './zoom';

interface ZoomablePictureProps {
  uri: string;
  label: string;
  spinnerColour?: string;
  /** Called when a picture that isn't enlarged is swept down. */
  onSweptDown?: () => void;
}

/**
 * The finger must travel further than this: from 200 down to 300 is no sweep yet, to 301 is one.
 */
const SWEPT_BY = 100;

/** A picture that two fingers, or the wheel and the mouse, make larger and move about. */
export function ZoomablePicture({ uri, label, spinnerColour, onSweptDown }: ZoomablePictureProps) {
  const [place, setPlace] = useState<Place>(atRest);
  const size = useRef({ width: 0, height: 0 });
  // Keeps the starting fingers and place for as long as their number stays the same, so each move
  // is reckoned from the start and not added to the last one.
  const hold = useRef<Hold>(undefined);

  const follow = ({ nativeEvent }: GestureResponderEvent) => {
    // An event without a list of touches counts as a single finger at its own position.
    const touches = nativeEvent.touches?.length ? nativeEvent.touches : [nativeEvent];
    const fingers = touches.map(({ pageX, pageY }) => ({ x: pageX, y: pageY }));
    // A finger more or less begins a new hold where the picture is now.
    if (hold.current?.fingers.length !== fingers.length) hold.current = { fingers, place };
    else setPlace(moved(hold.current, heldBy(fingers), size.current));
  };
  const letGo = ({ nativeEvent }: GestureResponderEvent) => {
    const [first, ...more] = hold.current?.fingers ?? [];
    // Only a hold of one finger counts, so the end of a pinch never closes anything.
    const swept = first && more.length === 0 && place.scale <= 1 && nativeEvent.pageY - first.y > SWEPT_BY;
    if (swept) onSweptDown?.();
    hold.current = undefined;
  };
  const wheel = {
    // The exponent makes equal turns multiply equally: a `deltaY` of -300 enlarges about 2.7
    // times, and 300 undoes it, within the limits of `zoomedAt`.
    onWheel: ({ deltaY }: { deltaY: number }) =>
      setPlace((before) => zoomedAt(before, before.scale * Math.exp(-deltaY / 300), size.current)),
  };

  return (
    <LoadedView key={uri} failure="This picture couldn't be loaded." retry spinnerColour={spinnerColour}>
      {({ onProgress, onLoaded, onFailed }) => (
        <View
          {...wheel}
          onLayout={({ nativeEvent: { layout } }) => {
            size.current = layout;
          }}
          onStartShouldSetResponder={() => true}
          onMoveShouldSetResponder={() => true}
          onResponderTerminationRequest={() => false}
          onResponderGrant={follow}
          onResponderMove={follow}
          onResponderRelease={letGo}
          onResponderTerminate={letGo}
          style={styles.area}
        >
          <Image
            source={{ uri }}
            accessibilityLabel={label}
            resizeMode="contain"
            onProgress={onProgress}
            onLoad={onLoaded}
            onError={onFailed}
            style={[
              styles.picture,
              { transform: [{ translateX: place.x }, { translateY: place.y }, { scale: place.scale }] },
            ]}
          />
        </View>
      )}
    </LoadedView>
  );
}

const styles = StyleSheet.create({
  // Keeps a browser from marking, dragging and scrolling.
  area: { flex: 1, overflow: 'hidden', userSelect: 'none', touchAction: 'none' } as ViewStyle,
  picture: { flex: 1, pointerEvents: 'none' },
});
