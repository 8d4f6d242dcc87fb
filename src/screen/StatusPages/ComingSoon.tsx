import { Sunrise } from '@/assets/pictures/sunrise';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { MessagePage } from '@/components/MessagePage';
import { colorSchemes } from '@/components/theme';
import { useAppNavigation } from '@/routes';

/** Stands in for something that is not there yet. */
export default function ComingSoon() {
  const navigation = useAppNavigation();
  return (
    <MessagePage
      colour={colorSchemes.white}
      picture={<Sunrise size={220} />}
      action={<Button label="Redirect Link" kind="link" colour={colorSchemes.black} onPress={navigation.goBack} />}
    >
      <CustomText accessibilityRole="header" desc="Coming Soon!" h3 bold center textColor={colorSchemes.appThemeblue} />
    </MessagePage>
  );
}
