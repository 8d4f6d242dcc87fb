import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppLayer } from '@/components/AppLayer';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { ZoomablePicture } from './ZoomablePicture';

interface PictureLayerProps {
  /** Of the picture; without it the layer is closed. */
  uri: string | undefined;
  label: string;
  onClose: () => void;
  /** Stands at the right of the close mark, such as a control that shares the picture. */
  right?: ReactNode;
  /** Closes it when the picture is swept down, too. */
  closedBySweep?: boolean;
}

/** One picture over the whole app, to look at closely. */
export function PictureLayer({ uri, label, onClose, right, closedBySweep = false }: PictureLayerProps) {
  return (
    <AppLayer visible={uri !== undefined} animation="fade">
      <View style={styles.layer}>
        <View style={styles.bar}>
          <Pressable accessibilityRole="button" accessibilityLabel="Close" onPress={onClose} style={styles.close}>
            <Icon name="close" size={28} colour={colorSchemes.white} />
          </Pressable>
          {right}
        </View>
        {uri !== undefined && (
          <ZoomablePicture
            uri={uri}
            label={label}
            spinnerColour={colorSchemes.white}
            onSweptDown={closedBySweep ? onClose : undefined}
          />
        )}
      </View>
    </AppLayer>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, backgroundColor: colorSchemes.black },
  bar: { flexDirection: 'row', justifyContent: 'space-between', paddingTop: 28, paddingHorizontal: 8 },
  close: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
