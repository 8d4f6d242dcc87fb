import { StyleSheet, View } from 'react-native';
import type { LayoutRectangle } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { FoldingList } from '@/components/lists/FoldingList';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { IconButton } from '@/components/IconButton';
import { colorSchemes } from '@/components/theme';
import { baselineTexts, genderText, mobileText } from '@/domain/people/profile';
import { useAppNavigation } from '@/routes';
import { useLifePlanGate } from '@/shared/lifePlan/useLifePlanGate';
import { useAppSelector } from '@/store';
import { regionUnits, signedInEmail } from '@/store/selectors';

type Line = [icon: IconName, text: string | null | undefined];

/** The lines of a section; those without a text are left out. */
function Lines({ lines }: { lines: readonly Line[] }) {
  const filled = lines.filter(([, text]) => text);
  return (
    <View style={styles.lines}>
      {filled.map(([icon, text]) => (
        <View key={icon} style={styles.line}>
          <Icon name={icon} size={22} colour={colorSchemes.qvBlue} />
          <CustomText desc={text ?? ''} p1 regular textColor={colorSchemes.blackTwo} style={styles.text} />
        </View>
      ))}
      {filled.length === 0 && (
        <CustomText desc="Nothing is entered yet." p1 regular textColor={colorSchemes.greyBlack} />
      )}
    </View>
  );
}

const genderIcons: Partial<Record<string, IconName>> = { Female: 'human-female', Male: 'human-male' };

const mark = (name: IconName) => <Icon name={name} colour={colorSchemes.qvBlue} />;

const pencil = (label: string, onPress: () => void) => (
  <IconButton icon="pencil-outline" label={label} colour={colorSchemes.qvBlue} onPress={onPress} />
);

const NOTICE = {
  title: 'Enter Baseline Health Metrics',
  desc: 'Unlock insights into your health and access your personalized daily life plan!',
  imageType: 'weight',
};

interface ProfileSectionsProps {
  isParticipant: boolean;
  onOpened: (place: LayoutRectangle) => void;
}

/** What is known of the person, folded in. Coaches have nothing but their own data. */
export function ProfileSections({ isParticipant, onOpened }: ProfileSectionsProps) {
  const navigation = useAppNavigation();
  const email = useAppSelector(signedInEmail);
  const profile = useAppSelector((state) => state.product.profileDetails);
  const inPounds = useAppSelector((state) => regionUnits(state).isValidUSUser);
  const withoutPlan = useAppSelector((state) => !state.product.productData?.lifePlanRequests);
  const { needLifePlan, popup } = useLifePlanGate();
  const gender = genderText(profile);
  const baseline = baselineTexts(profile, inPounds);
  const caretaker = profile.participantCarePerson;

  const personal = {
    key: 'personal',
    title: 'Personal Information',
    left: mark('account'),
    control: pencil('Edit Personal Information', () => navigation.navigate('PersonalInfo')),
    content: (
      <Lines
        lines={[
          [genderIcons[gender] ?? 'gender-transgender', gender],
          ['phone', mobileText(profile.mobile)],
          ['email-outline', email],
        ]}
      />
    ),
  };
  const ofParticipants = [
    {
      key: 'baseline',
      title: 'Baseline Health Metrics',
      left: mark('heart-pulse'),
      onPress: withoutPlan ? () => needLifePlan(NOTICE, () => undefined) : undefined,
      content: (
        <Lines
          lines={[
            ['calendar', baseline.age],
            ['scale-bathroom', baseline.weight],
            ['human-male-height', baseline.height],
            ['tape-measure', baseline.bmi],
            ['fire', baseline.bmr],
          ]}
        />
      ),
    },
    {
      key: 'caretaker',
      title: 'Caretaker Information',
      left: mark('hand-heart-outline'),
      control: pencil('Edit Caretaker Information', () => navigation.navigate('CareTakerDetails')),
      content: (
        <Lines
          lines={[
            ['email-outline', caretaker?.carePersonEmail],
            ['phone', mobileText(caretaker?.mobile)],
            ['account-group', caretaker?.participantRelationship],
          ]}
        />
      ),
    },
  ];
  return (
    <>
      <FoldingList entries={[personal, ...(isParticipant ? ofParticipants : [])]} onOpened={onOpened} />
      {popup}
    </>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 10, paddingHorizontal: 20, paddingBottom: 18 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1 },
});
