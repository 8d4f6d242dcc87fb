import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { cardShadow, colorSchemes } from '@/components/theme';
import { boughtLength, expiryText, stateWord } from '@/domain/shop/orderState';
import { openWebPage } from '@/platform/addresses';
import { captureEvent } from '@/services/analytics';
import { showToast } from '@/services/notices';
import type { PlanOrder } from '@/services/records';
import { ItemCount } from '@/shared/shop/Features';
import { PlanPicture } from '@/shared/shop/PlanPicture';
import { StateChip } from '@/shared/shop/StateChip';

interface PlanOrderCardProps {
  order: PlanOrder;
  now: Date;
  /** The order that is being cancelled; until that is done no other can be. */
  ending: string | undefined;
  onCancel: () => void;
  onFeatures: () => void;
}

/** One plan that was bought, or tried to. */
export function PlanOrderCard({ order, now, ending, onCancel, onFeatures }: PlanOrderCardProps) {
  const plan = order.subscriptionPlanResult;
  const entry = order.subscription?.[0];
  const texts = [boughtLength(order), expiryText(order, now)].filter((text) => text !== undefined);
  const invoice = () => {
    captureEvent('SubscriptionManageMent_Download_Invoice_Clicked');
    if (entry?.invoiceUrl) return openWebPage(entry.invoiceUrl);
    showToast('Invoice is not generarted yet!');
  };
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        {plan?.imageUrl ? <PlanPicture address={plan.imageUrl} width={72} /> : null}
        <View style={styles.texts}>
          <CustomText desc={plan?.name ?? ''} h5 bold textColor={colorSchemes.black} />
          {typeof plan?.titleHeading === 'string' && (
            <CustomText desc={plan.titleHeading} p2 regular textColor={colorSchemes.greyBlack} />
          )}
          {texts.map((text) => (
            <CustomText key={text} desc={text} p2 regular textColor={colorSchemes.greyBlack} />
          ))}
        </View>
        <View style={styles.right}>
          <StateChip word={stateWord(order, now)} />
          {order.invoiceAllowed === true && (
            <Button label="" accessibilityLabel="Download Invoice" icon="download" kind="link" onPress={invoice} />
          )}
        </View>
      </View>
      {order.cancelAllowed === true && entry && (
        <Button
          label="Cancel"
          kind="outlined"
          colour="#C02B2B"
          busy={ending !== undefined && ending === entry.orderId}
          disabled={ending !== undefined && ending !== entry.orderId}
          onPress={onCancel}
        />
      )}
      <ItemCount
        plan={plan}
        onPress={() => {
          captureEvent('SubscriptionManageMent_Expand_Details_button_clicked');
          onFeatures();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, marginBottom: 14, padding: 14, borderRadius: 18, backgroundColor: colorSchemes.white, ...cardShadow },
  row: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 2 },
  right: { alignItems: 'flex-end' },
});
