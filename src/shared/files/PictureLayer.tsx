import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppLayer } from '@/components/popups/AppLayer';
import { ClearOfBars } from '@/components/popups/ClearOfBars';
import { IconButton } from '@/components/IconButton';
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
      <ClearOfBars colour={colorSchemes.black}>
        <View style={styles.bar}>
          <IconButton
            icon="close"
            label="Close"
            size={28}
            colour={colorSchemes.white}
            onPress={onClose}
            style={styles.close}
          />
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
      </ClearOfBars>
    </AppLayer>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'space-between', paddingTop: 12, paddingHorizontal: 8 },
  close: { width: 48, height: 48 },
});
