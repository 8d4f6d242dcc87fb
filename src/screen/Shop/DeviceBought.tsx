import { CustomText } from '@/components/CustomText';
import { LoadNotice } from '@/components/LoadNotice';
import { colorSchemes } from '@/components/theme';
import { useLoaded } from '@/components/useLoaded';
import { Applause } from '@/assets/pictures/applause';
import { openWebPage } from '@/platform/addresses';
import { useRouteParameters } from '@/routes';
import { getLatestDeviceOrder } from '@/services/requests/shop';
import { DeviceOrderCard } from '@/shared/shop/DeviceOrderCard';
import { SuccessPage } from '@/shared/shop/SuccessPage';
import { useLeaveShop } from './useLeaveShop';
import { useAppSelector } from '@/store';

const WHERE = `To download your invoice and track your order, go to
Settings >Subscription Management > Devices. 
Enjoy easy health data tracking and holistic healthcare!`;

/** Thanks for a device that was bought, and shows it. */
export default function DeviceBought() {
  const userId = useAppSelector((state) => state.product.profileDetails.id);
  const { free } = useRouteParameters('ProductSuccess');
  const order = useLoaded(userId, () => getLatestDeviceOrder(userId ?? ''), { onFocus: true });
  const leave = useLeaveShop();
  return (
    <SuccessPage
      picture={<Applause size={110} />}
      title="Thank you!"
      text={free ? 'Your order has been confirmed.' : 'Your payment was successful.'}
      button={{ label: 'Done', onPress: leave }}
    >
      {order.value?.products ? (
        <DeviceOrderCard order={order.value} onTrack={openWebPage} />
      ) : (
        <LoadNotice load={order} failure={`Your device is paid. Its details couldn't be loaded: ${order.failure}`} />
      )}
      <CustomText desc={WHERE} p2 regular center textColor={colorSchemes.greyBlack} />
    </SuccessPage>
  );
}
