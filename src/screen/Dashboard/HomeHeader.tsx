import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { IconButton } from '@/components/IconButton';
import { TitleArea } from '@/components/popups/TitleArea';
import { LogoHeader } from '@/shared/partner/LogoHeader';
import { colorSchemes, themeColour } from '@/components/theme';
import type { NeedLifePlan } from '@/shared/lifePlan/useLifePlanGate';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { useAppSelector } from '@/store';
import { isIndigoEdition } from '@/store/selectors';
import { FAB, SubButton } from './FAB';

interface HeaderProps {
  needLifePlan: NeedLifePlan;
  readsSensors: boolean;
}

/** Greets the participant, with the quickest ways to glucose, self-tests and medicines. */
export function HomeHeader({ needLifePlan, readsSensors }: HeaderProps) {
  const navigation = useAppNavigation();
  const colour = themeColour(useAppSelector(isIndigoEdition));
  const firstName = useAppSelector((state) => state.product.profileDetails.firstName ?? '');
  const user = useAppSelector((state) => state.auth.user);

  return (
    <View style={styles.header}>
      <TitleArea style={styles.words}>
        <View>
          <LogoHeader hideBack backHandler={() => undefined} width={68} height={32} />
        </View>
        <CustomText
          accessibilityRole="header"
          desc={firstName ? `Welcome, ${firstName}!` : 'Welcome!'}
          h3
          bold
          numberOfLines={2}
          textColor={colorSchemes.white}
        />
      </TitleArea>
      <IconButton
        icon="diabetes"
        label="Blood glucose"
        size={28}
        colour={colour}
        onPress={() =>
          needLifePlan({ title: 'Goal Overview', imageType: 'goalOverView' }, () =>
            navigation.navigate('GoalOverView', {
              screenName: 'DeviceReading',
              testName: 'blood glucose',
              isNfcSupported: readsSensors,
            }),
          )
        }
        style={styles.glucose}
      />
      <FAB>
        <SubButton
          label="Enter a self-test"
          onPress={() => {
            captureEvent('Dashboard_SelfAwareness_Icon_clicked', user);
            needLifePlan({ title: 'Self-Awareness', imageType: 'selftest' }, () =>
              navigation.navigate('NewDeviceReading', { screenName: '' }),
            );
          }}
        >
          <Icon name="upload" size={25} colour={colour} />
        </SubButton>
        <SubButton
          label="Medicines"
          onPress={() => {
            captureEvent('Dashboard_Medication_Icon_clicked', user);
            needLifePlan({ title: 'Medication Screen', imageType: 'medication' }, () =>
              navigation.navigate('MedicationScreen', { screenName: '' }),
            );
          }}
        >
          <Icon name="pill" size={25} colour={colour} />
        </SubButton>
      </FAB>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 18,
    paddingVertical: 14,
    zIndex: 2,
  },
  words: { flexGrow: 1, flexBasis: 120, alignItems: 'flex-start', gap: 4 },
  glucose: { width: 50, height: 50, borderRadius: 25, backgroundColor: colorSchemes.white },
});
