import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { MeditationPicture } from '@/assets/pictures/meditations';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { colorSchemes } from '@/components/theme';
import { useSound } from '@/components/useSound';
import { playingTime, orderOf } from '@/domain/media/meditation';
import type { Tap } from '@/domain/media/meditation';
import { sound } from '@/platform/sound';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { SheetPage } from '@/components/SheetPage';
import { spokenRoles } from '@/platform/spokenRoles';
import { fillQueue } from './queue';
import { useAppSelector } from '@/store';
import { PlayerBar } from './PlayerBar';

/** One meditation with the player, and a row of titles to the others. It plays on when the page is left. */
export default function MeditationPlayer() {
  const { audioProps: item, audioPropsIndex: opened = 0 } = useRouteParameters('MeditationList');
  const navigation = useAppNavigation();
  const { height } = useAppWindow();
  const library = useAppSelector((state) => state.videoLibrary.audioLibraryData);
  const [shown, setShown] = useState(opened);
  const { name, description, track } = (library[shown] ?? item)?.meditation ?? {};

  const active = useSound(({ tracks, position }) => (tracks.length > 0 ? position : -1));
  const status = useSound((state) => state.status);
  const seconds = useSound((state) => state.seconds);
  const duration = useSound((state) => state.duration);
  const same = library[active] !== undefined && library[active].meditation?.name === name;
  const playing = status === 'playing' || status === 'waiting';

  const strip = useRef<ScrollView>(null);
  const places = useRef<number[]>([]);
  const bringIntoView = (place: number) => strip.current?.scrollTo({ x: places.current[place] ?? 0, animated: true });

  /** The chosen meditation stands ready at its beginning. */
  const begin = useEffectEvent(() => {
    fillQueue();
    sound.pause();
    sound.skipTo(opened);
  });
  useEffect(() => begin(), []);

  const tap = (control: Tap) => {
    const order = orderOf({ shown, active: same ? shown : active, playing }, control);
    if (order.shown !== shown) {
      setShown(order.shown);
      bringIntoView(order.shown);
    }
    if (order.skipTo !== undefined) {
      fillQueue();
      sound.skipTo(order.skipTo);
    }
    if (order.then === 'play') sound.play();
    if (order.then === 'pause') sound.pause();
  };

  const neighbour = (control: 'previous' | 'next', possible: boolean) => (
    <IconButton
      icon={`skip-${control}`}
      label={control === 'next' ? 'Next' : 'Previous'}
      size={38}
      colour={possible ? '#828282' : '#E1E1E1'}
      disabled={!possible}
      onPress={() => tap(control)}
      style={styles.neighbour}
    />
  );

  const remaining = same ? duration - seconds : (track?.totalTime ?? 0);
  return (
    <SheetPage title="Meditation" onBack={navigation.goBack}>
      <View>
        <ScrollView ref={strip} horizontal showsHorizontalScrollIndicator={false} accessibilityRole="tablist">
          {library.map(({ meditation }, place) => {
            const selected = meditation?.name === name;
            return (
              <Pressable
                key={place}
                accessibilityRole={spokenRoles.tab}
                accessibilityLabel={meditation?.name}
                aria-selected={selected}
                onPress={() => tap({ title: place })}
                onLayout={({ nativeEvent: { layout } }) => {
                  places.current[place] = layout.x;
                  // The row begins with the entry before the chosen one.
                  if (place === opened - 1) strip.current?.scrollTo({ x: layout.x, animated: false });
                }}
                style={[styles.title, selected && styles.selected]}
              >
                <CustomText desc={meditation?.name} p1 semibold textColor={selected ? 'black' : '#00000099'} />
              </Pressable>
            );
          })}
        </ScrollView>
      </View>
      <ScrollView contentContainerStyle={styles.text}>
        <MeditationPicture name={name} size={Math.min(190, height / 5)} />
        <CustomText accessibilityRole="header" desc={name} h3 bold center textColor={colorSchemes.blackTwo} />
        <CustomText desc={description} h5 regular center textColor={colorSchemes.greyBlack} />
      </ScrollView>
      <PlayerBar
        left={playingTime(same ? seconds : (track?.runningTime ?? 0))}
        right={`- ${playingTime(remaining > 0 ? remaining : (track?.maxSlider ?? 0))}`}
        value={same ? seconds : 0}
        duration={duration}
        canSeek={same}
        followsHand
        onSeek={(to) => same && sound.seek(to)}
        waiting={status === 'waiting' && same}
        failed={status === 'failed' && same}
        playing={playing && same}
        onPlay={() => tap('play')}
        before={neighbour('previous', shown > 0)}
        after={neighbour('next', shown < library.length - 1)}
      />
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  title: {
    minHeight: 52,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: 3,
    borderBottomColor: '#EDEDED',
  },
  selected: { borderBottomColor: colorSchemes.appButtonTheme },
  text: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 14, padding: 20 },
  neighbour: { width: 52, height: 52 },
});
