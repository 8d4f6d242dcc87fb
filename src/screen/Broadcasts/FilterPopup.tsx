import { Pressable, StyleSheet, View } from 'react-native';
import { AppLayer } from '@/components/AppLayer';
import { Icon } from '@/components/Icon';
import { backdropColour, colorSchemes } from '@/components/theme';
import type { BroadcastRecipient } from '@/services/records';
import { FilterUsersByPlan } from './FilterUsersByPlan';

interface FilterPopupProps {
  visible: boolean;
  chosen: readonly BroadcastRecipient[];
  onAdd: (chosen: BroadcastRecipient[]) => void;
  onClose: () => void;
}

/** The filter over nearly the whole page. Only its own controls close it, so that no choice is lost by a slip. */
export const FilterPopup = ({ visible, chosen, onAdd, onClose }: FilterPopupProps) => (
  <AppLayer visible={visible}>
    <View style={styles.backdrop}>
      <View style={styles.sheet}>
        <Pressable accessibilityRole="button" accessibilityLabel="Close" onPress={onClose} style={styles.close}>
          <Icon name="close" size={26} />
        </Pressable>
        {visible && <FilterUsersByPlan addedusersList={chosen} onAdd={onAdd} />}
      </View>
    </View>
  </AppLayer>
);

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: backdropColour },
  sheet: {
    height: '94%',
    overflow: 'hidden',
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: colorSchemes.white,
  },
  close: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 1,
  },
});
