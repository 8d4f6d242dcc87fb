import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { IconButton } from '@/components/IconButton';
import { Popover } from '@/components/popups/Popover';
import { colorSchemes } from '@/components/theme';

/** What the trainer has to say about an exercise, behind a small sign. */
export function TrainersNotes({ notes }: { notes: string }) {
  const control = useRef<View>(null);
  const [open, setOpen] = useState(false);
  return (
    <>
      <Pressable
        ref={control}
        accessibilityRole="button"
        accessibilityLabel="Trainer's Notes"
        onPress={() => setOpen(true)}
        style={styles.control}
      >
        <Icon name="information-outline" size={24} colour={colorSchemes.appButtonTheme} />
        <CustomText desc="Trainer's Notes" p1 semibold textColor={colorSchemes.greyBlack} />
      </Pressable>
      <Popover visible={open} anchor={control} onClose={() => setOpen(false)} side="below" width={280}>
        <View style={styles.notes}>
          <View style={styles.title}>
            <CustomText desc="Trainer's Notes" h5 bold textColor={colorSchemes.blackTwo} style={styles.words} />
            <IconButton icon="close" label="Close" size={22} onPress={() => setOpen(false)} style={styles.close} />
          </View>
          <CustomText desc={notes} p1 regular textColor={colorSchemes.greyBlack} />
        </View>
      </Popover>
    </>
  );
}

const styles = StyleSheet.create({
  control: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  notes: { padding: 16, paddingTop: 6 },
  title: { flexDirection: 'row', alignItems: 'center' },
  words: { flex: 1 },
  close: { marginRight: -12 },
});
