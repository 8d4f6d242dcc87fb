import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { AppLayer } from './AppLayer';

interface CustomPopupProps {
  showPopup: boolean;
  /** Called when the system asks the popup to close; without it the popup stays. */
  handleCloseModal?: () => void;
  children: () => ReactNode;
  /** Places the content as it is, without the two boxes. */
  safearea?: boolean;
  mainviewstyle?: StyleProp<ViewStyle>;
  submainviewstyle?: StyleProp<ViewStyle>;
}

/** The frame of every popup: it slides in from below and hides when its owner says so. */
export function CustomPopup({
  showPopup,
  handleCloseModal,
  children,
  safearea = false,
  mainviewstyle,
  submainviewstyle,
}: CustomPopupProps) {
  return (
    <AppLayer visible={showPopup} onRequestClose={handleCloseModal}>
      {safearea ? (
        children()
      ) : (
        <View style={mainviewstyle}>
          <View style={submainviewstyle}>{children()}</View>
        </View>
      )}
    </AppLayer>
  );
}
