import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { MessagePage } from '@/components/MessagePage';
import { colorSchemes } from '@/components/theme';
import { signOut } from '@/store/signOut';

const NOTE =
  'Our Expert will connect with you within 2 working days to understand your Covid-19 recovery status. Your life plan will be generated after the call.\n Thank you!';

/** Tells a person who recovers from Covid-19 that an expert will call first. */
export default function CovidUser() {
  return (
    <MessagePage
      colour={colorSchemes.qvBlue}
      action={<Button label="Log out" colour={colorSchemes.qvSangria} onPress={() => signOut()} />}
    >
      <CustomText accessibilityRole="header" desc={NOTE} h3 regular center textColor={colorSchemes.white} />
    </MessagePage>
  );
}
