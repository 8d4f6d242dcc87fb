import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '@/components/popups/BottomSheet';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { useAppWindow } from '@/components/appWindow';
import { colorSchemes } from '@/components/theme';
import { useAppNavigation } from '@/routes';

interface FoodSuccessPopupProps {
  visible: boolean;
  onClose: () => void;
  /** The meal that was logged. */
  textname: string;
}

/** Says that a meal is logged and leads to the day's log. Only its button and the phone's back key close it. */
export function FoodSuccessPopup({ visible, onClose, textname }: FoodSuccessPopupProps) {
  const navigation = useAppNavigation();
  const { height } = useAppWindow();
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      closedByPull={false}
      closedByTap={false}
      height={Math.max(height * 0.4, 280)}
    >
      <View style={styles.content}>
        <View style={styles.picture}>
          <Icon name="check" size={56} colour={colorSchemes.white} />
        </View>
        <CustomText
          accessibilityRole="header"
          desc={`${textname} is added!`}
          h4
          bold
          center
          textColor={colorSchemes.black}
        />
        <Button
          label="Awesome!"
          onPress={() => {
            onClose();
            navigation.finishAt('MyFoodTracker');
          }}
          style={styles.button}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 20, paddingHorizontal: 24, paddingBottom: 24 },
  picture: {
    width: 96,
    height: 96,
    borderRadius: 48,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.greenishTeal,
  },
  button: { alignSelf: 'stretch' },
});
