import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Referral } from '@/assets/pictures/referral';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { LoadNotice } from '@/components/LoadNotice';
import { SheetPage } from '@/components/SheetPage';
import { colorSchemes } from '@/components/theme';
import { useLoaded } from '@/components/useLoaded';
import { timeText } from '@/domain/time/timeText';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import type { ReferralHistoryEntry } from '@/services/records';
import { fetchRferalData } from '@/services/requests/profile';
import { useAppSelector } from '@/store';
import { ShareSheet } from './ShareSheet';

const dateOf = (time: string | null | undefined) => timeText(time, 'dd-MM-yyyy');

function Referred({ name, issueAt, reward, createdAt, expireAt }: ReferralHistoryEntry) {
  const period = createdAt && expireAt ? ` [Avail within ${dateOf(createdAt)} to ${dateOf(expireAt)}]` : '';
  return (
    <View style={styles.entry}>
      <CustomText desc={name} h5 bold textColor={colorSchemes.blackTwo} />
      <CustomText desc={`Issue Date: ${dateOf(issueAt)}`} p2 regular textColor={colorSchemes.greyBlack} />
      <CustomText desc={`Benefit: ${reward ?? ''}${period}`} p2 regular textColor={colorSchemes.greyBlack} />
    </View>
  );
}

/** Invites others to the programme, and shows what that has earned. */
export default function InviteOthers() {
  const navigation = useAppNavigation();
  const id = useAppSelector(({ product }) => product.productData?.id ?? product.profileDetails.id);
  const invitation = useLoaded(id, () => fetchRferalData(id ?? ''));
  const [sharing, setSharing] = useState(false);
  const content = invitation.value;
  const history = content?.historyList ?? [];

  const refer = () => {
    captureEvent('Profile_Referral_Sent_Clicked');
    setSharing(true);
  };

  return (
    <SheetPage title={content?.screenTitle ?? ''} onBack={navigation.goBack}>
      <ScrollView contentContainerStyle={styles.content}>
        <Referral size={150} />
        <LoadNotice load={invitation} failure="Your invitation couldn't be loaded." />
        {content && (
          <>
            <CustomText desc={content.referralHeaderMessage} h4 bold center textColor={colorSchemes.blackTwo} />
            <CustomText desc={content.screenSubTitle} p1 regular center selectable textColor={colorSchemes.greyBlack} />
            <Button label="Refer now" icon="share-variant" onPress={refer} />
            <ShareSheet visible={sharing} content={content} onClose={() => setSharing(false)} />
          </>
        )}
        {history.length > 0 && (
          <View style={styles.history}>
            <CustomText accessibilityRole="header" desc="History:-" h5 bold textColor={colorSchemes.blackTwo} />
            {history.map((entry, place) => (
              <Referred key={entry.userName ?? place} {...entry} />
            ))}
          </View>
        )}
      </ScrollView>
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 18, padding: 24 },
  history: { alignSelf: 'stretch', gap: 4, paddingTop: 14, borderTopWidth: 1, borderColor: colorSchemes.lightGray },
  entry: { gap: 2, paddingVertical: 12, borderTopWidth: 1, borderColor: colorSchemes.lightGray },
});
