import { useState } from 'react';
import { useAppWindow } from '@/components/appWindow';
import { BottomSheet } from '@/components/popups/BottomSheet';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { ListRow } from '@/components/lists/ListRow';
import { colorSchemes } from '@/components/theme';
import { useAppNavigation } from '@/routes';
import { callNumber } from '@/services/openOutside';
import { settings } from '@/platform/settings';
import { StatusPage } from '@/shared/status/StatusPage';

const mark = (name: IconName) => <Icon name={name} colour={colorSchemes.appButtonTheme} />;

/** Tells a person that the life plan could not be loaded, and how to reach customer support. */
export default function NoLifePlanScreen() {
  const navigation = useAppNavigation();
  const { height } = useAppWindow();
  const [asksHow, setAsksHow] = useState(false);

  const contact = (way: () => unknown) => () => {
    setAsksHow(false);
    void way();
  };

  return (
    <StatusPage
      message={`Lifeplan has not loaded. Please contact Customer Support at ${settings.customerSupportEmail} `}
      text={{ h4: true, semibold: true }}
      width="80%"
      canLogOut
      button={{ label: 'Contact Us', onPress: () => setAsksHow(true) }}
    >
      <BottomSheet visible={asksHow} onClose={() => setAsksHow(false)} height={Math.max(height * 0.2, 160)}>
        <ListRow
          left={mark('phone')}
          title="Call customer support"
          onPress={contact(() => callNumber(settings.customerSupportPhone))}
        />
        <ListRow
          left={mark('email-outline')}
          title="Email Us"
          onPress={contact(() => navigation.navigate('HelpAndSupport', {}))}
        />
      </BottomSheet>
    </StatusPage>
  );
}
