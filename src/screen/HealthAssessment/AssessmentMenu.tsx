import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { useAppNavigation } from '@/routes';
import { LogoHeader } from '@/shared/partner/LogoHeader';
import { openChatWith } from '@/shared/careTeam/openChat';
import { useAppSelector } from '@/store';
import { captureRiskClick } from './useOpenAssessment';

interface AssessmentCardTypeProps {
  title: string;
  onCardPress?: () => void;
  disabled?: boolean;
}

const AssessmentCardType = ({ title, onCardPress, disabled = false }: AssessmentCardTypeProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={title}
    aria-disabled={disabled}
    disabled={disabled}
    onPress={onCardPress}
    style={[styles.card, disabled && styles.disabled]}
  >
    <CustomText desc={title} h5 bold textColor={colorSchemes.white} style={styles.title} />
    <View style={styles.badge}>
      <Icon name="arrow-right" size={20} colour={colorSchemes.appThemeblue} />
    </View>
  </Pressable>
);

/** A plain menu of the kinds of assessments, with a way to the health coach. */
export default function AssessmentMenu() {
  const navigation = useAppNavigation();
  const participantId = useAppSelector((state) => state.product.profileDetails.id ?? '');
  const takeRisk = () => {
    captureRiskClick();
    navigation.navigate('VAssessment', { from: 'assessmentList' });
  };
  const connectHealthCoach = () =>
    openChatWith(['navigator'], participantId, navigation, {
      otherwise: () => navigation.resetTo('Life'),
    });
  return (
    <View style={styles.page}>
      <LogoHeader backHandler={navigation.goBack} />
      <ScrollView contentContainerStyle={styles.content}>
        <CustomText accessibilityRole="header" desc="Health Assessment" h3 bold textColor={colorSchemes.white} />
        <AssessmentCardType title="Diabetes Risk Assessment" onCardPress={takeRisk} />
        <AssessmentCardType
          title="Nutrition Inventory"
          onCardPress={() => navigation.navigate('NutritionAssessmentScreen')}
        />
        <AssessmentCardType
          title="Stress and Wellness"
          onCardPress={() => navigation.navigate('StressAssessmentScreen')}
        />
        <AssessmentCardType title="Fitness Test" onCardPress={() => navigation.navigate('AssessmentsList')} />
        <View style={styles.apart}>
          <AssessmentCardType title="Download Holistic Health Report" disabled />
        </View>
        <CustomText
          desc="For any questions, please contact your Health Coach via the Quorvellin App chat"
          p2
          italic
          center
          textColor={colorSchemes.white}
        />
        <Button label="Start Chat with Health Coach" icon="chat-outline" onPress={connectHealthCoach} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.appThemeblue },
  content: { width: '88%', alignSelf: 'center', gap: 14, paddingVertical: 20 },
  card: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 18,
    borderRadius: 14,
    backgroundColor: colorSchemes.boxbgcolor,
  },
  title: { flex: 1 },
  badge: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.white,
  },
  apart: { marginTop: 16 },
  disabled: { opacity: 0.5 },
});
