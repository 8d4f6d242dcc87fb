import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { isPomuUser } from '@/domain/people/partners';
import { useAppNavigation } from '@/routes';
import { showToast } from '@/services/notices';
import { useAppSelector } from '@/store';
import { openPlans } from './openPlans';

/** Said to the people of a clinic that checks their payments itself, in place of the plans on sale. */
const PAYMENT_IN_CHECK =
  'Please wait while your payment is being verified. If you need assistance, please contact your Health Coach or the Pomu Ayurveda clinic you signed up at.';

interface SubscribeNoticeProps {
  /** What the server says about the participant's subscription. */
  message: string | null | undefined;
  /** Called at the tap that leads to the plans. */
  onSubscribe?: () => void;
}

/** Tells of the end of a plan, and leads to the plans on sale. */
export function SubscribeNotice({ message, onSubscribe }: SubscribeNoticeProps) {
  const navigation = useAppNavigation();
  const paymentInCheck = useAppSelector((state) => isPomuUser(state.product));

  const subscribe = () => {
    onSubscribe?.();
    if (paymentInCheck) {
      showToast(PAYMENT_IN_CHECK, 'long');
      return;
    }
    openPlans(navigation);
  };

  return (
    <View style={styles.notice}>
      <View style={styles.row}>
        <Icon name="alert-circle-outline" size={24} colour="#c2323f" />
        <CustomText desc={message ?? ''} p1 regular textColor={colorSchemes.black} style={styles.text} />
      </View>
      <Button label="Subscribe Now" kind="link" onPress={subscribe} />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { padding: 14, borderRadius: 18, borderWidth: 1, borderColor: '#FECACA' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1 },
});
