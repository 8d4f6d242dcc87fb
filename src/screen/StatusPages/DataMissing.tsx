import { Missing } from '@/assets/pictures/missing';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { MessagePage } from '@/components/MessagePage';
import { colorSchemes } from '@/components/theme';
import { signOut } from '@/store/signOut';

/** Tells a coach or participant that the records of a person are not there. */
export default function DataMissing() {
  return (
    <MessagePage
      colour={colorSchemes.white}
      picture={<Missing size={180} />}
      action={<Button label="Logout" onPress={() => signOut()} />}
    >
      <CustomText
        accessibilityRole="header"
        desc="Participant data not available"
        h4
        semibold
        center
        textColor={colorSchemes.appButtonTheme}
      />
    </MessagePage>
  );
}
