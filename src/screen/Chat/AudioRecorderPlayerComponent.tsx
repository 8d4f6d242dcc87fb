/*
 * Records a voice note and shows its running time between a delete and a send button. An effect
 * starts the recorder when shouldStartRecording is true, and its cleanup stops it. Sending stops
 * the same recording through a ref, waits for the sound and hands it up together with the time
 * shown. Deleting merely tells the parent, so the recording ends when the parent takes this
 * component away or turns shouldStartRecording off.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { useSingleRun } from '@/components/useSingleRun';
import { recordTimeOf } from '@/domain/chat/chatMessages';
import { openAppSettings } from '@/platform/permissions';
import { record } from '@/platform/recorder';
import type { RecordedSound, Recording } from '@/platform/recorder';
import { sound } from '@/platform/sound';
import { showToast } from '@/services/notices';
import { MusicPlayingAnimation } from './MusicPlayingAnimation';

export interface VoiceNote {
  /**
   * What the recorder returned when it was stopped.
   */
  sound: RecordedSound;
  /**
   * The full text from recordTimeOf. The counter on screen shows its first five characters.
   */
  recordTime: string;
}

interface AudioRecorderPlayerComponentProps {
  shouldStartRecording: boolean;
  onDelete: () => void;
  /** Gets the note; nothing when the microphone was refused. */
  onUpload: (note: VoiceNote | undefined) => void;
}

function Round({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => unknown }) {
  return (
    <Pressable accessibilityRole="button" accessibilityLabel={label} onPress={onPress} style={styles.button}>
      <View style={styles.circle}>
        <Icon name={icon} size={20} colour={colorSchemes.qvBlue} />
      </View>
    </Pressable>
  );
}

/** Records a voice note as long as it is shown. */
export function AudioRecorderPlayerComponent({
  shouldStartRecording,
  onDelete,
  onUpload,
}: AudioRecorderPlayerComponentProps) {
  const { width } = useAppWindow();
  const recording = useRef<Recording>(undefined);
  const [recordTime, setRecordTime] = useState(recordTimeOf(0));
  // True from the start, so the bars move before the recorder has reported that it runs.
  const [moves, setMoves] = useState(true);

  // As an effect event it can be called from the effect without being a dependency, so a new
  // render doesn't restart the recording.
  const begin = useEffectEvent(() => {
    // The microphone would hear it.
    sound.pause();
    const started = record((milliseconds) => setRecordTime(recordTimeOf(milliseconds)));
    // Set before the recorder has answered, so an early press on send already finds the recording.
    recording.current = started;
    void started.started.then((beginning) => {
      // Neither outcome calls for a notice. After any other the bars stop: a refusal opens the
      // app's settings, the rest shows a toast.
      if (beginning === 'recording' || beginning === 'ended') return;
      setMoves(false);
      if (beginning === 'refused') void openAppSettings().catch(() => undefined);
      else showToast("The microphone can't be used now.");
    });
    return started;
  });
  useEffect(() => {
    if (!shouldStartRecording) return;
    // The cleanup stops this very recording and not whatever the ref holds by then. After a send
    // it calls stop a second time, so stop has to bear being called twice.
    const started = begin();
    // Also when the page is left: the microphone must not stay on.
    return () => void started.stop();
  }, [shouldStartRecording]);

  const [send] = useSingleRun(async () => {
    // Undefined when no recording was started or stop yields no sound. The parent then gets
    // undefined instead of a note.
    const recorded = await recording.current?.stop();
    setMoves(false);
    // recordTime is the value from the render in which send was pressed. Ticks that arrive while
    // stop is awaited don't change it.
    onUpload(recorded && { sound: recorded, recordTime });
  });

  return (
    <View style={[styles.row, { width: width * 0.8 }]}>
      <Round icon="delete-outline" label="Delete recording" onPress={onDelete} />
      <View style={styles.bars}>
        <MusicPlayingAnimation
          shouldAnimate={moves}
          styleObject={{
            width: width * 0.6,
            backgroundColor: colorSchemes.qvBlue,
            barColors: colorSchemes.white,
            noOfBars: 30,
          }}
        />
      </View>
      <CustomText desc={recordTime.slice(0, 5)} p4 semibold textColor={colorSchemes.white} style={styles.counter} />
      <Round icon="send" label="Send recording" onPress={send} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', borderRadius: 26, backgroundColor: colorSchemes.qvBlue },
  button: { width: 52, height: 52, alignItems: 'center', justifyContent: 'center' },
  circle: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.white,
  },
  bars: { flex: 1, overflow: 'hidden' },
  counter: { letterSpacing: 1.5, paddingHorizontal: 6 },
});
