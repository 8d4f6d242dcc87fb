/*
 * Offers three ways on from a result: a meeting, the detailed report as a PDF, or the list of
 * assessment types. The profile in the store supplies the id for the meeting and the email for the
 * report.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { colorSchemes } from '@/components/theme';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { tellFailure } from '@/services/ask';
import { openReportPdf } from '@/services/requests/assessments';
import { openTimesWith } from '@/shared/careTeam/openChat';
import { useAppSelector } from '@/store';

interface ResultControlsProps {
  /** Recorded when somebody wants to meet the coach. */
  event: string;
  /** Whom they meet: the first whose role contains one of these words. */
  roles: readonly string[];
  /**
   * Becomes the last part of the report's path, after the email and a slash.
   */
  report: 'mental' | 'nutrition' | 'fitness';
}

/** What somebody can do below the result of an assessment. */
export function ResultControls({ event, roles, report }: ResultControlsProps) {
  const navigation = useAppNavigation();
  const { id = '', email = '' } = useAppSelector((state) => state.product.profileDetails);

  const meet = () => {
    captureEvent(event);
    return openTimesWith(roles, id, navigation, {
      // The fallback handed to `openTimesWith`: it resets navigation to the chat screen instead of
      // adding a page on top of the result.
      otherwise: () => navigation.resetTo('Life', { screen: 'ChatScreen' }),
    });
  };
  // The report arrives after a wait, in which the page may have been left. A failure is told even
  // then, but the viewer opens only while this page is still in focus, so a late answer can't pull
  // somebody away from another page.
  const openReport = async () => {
    const answer = await openReportPdf(`${email}/${report}`);
    if (!answer.ok) tellFailure(answer);
    else if (navigation.isFocused()) navigation.navigate('ChatAssetViewer', { link: answer.body });
  };

  return (
    <View style={styles.controls}>
      <Button label="Meet your Doctor" onPress={meet} style={styles.button} />
      <Button
        label="View Detailed Report"
        kind="link"
        icon="file-document-outline"
        colour={colorSchemes.white}
        onPress={openReport}
      />
      <Button
        label="Back to Health Assessment"
        kind="link"
        colour={colorSchemes.white}
        onPress={() => navigation.navigate('AssessmentType')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  controls: { alignSelf: 'stretch', alignItems: 'center', gap: 4 },
  button: { alignSelf: 'stretch' },
});
