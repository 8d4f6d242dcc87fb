import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { EmptyState } from '@/components/EmptyState';
import { FINAL } from '@/components/finalStep';
import { FormPage } from '@/components/FormPage';
import { Icon } from '@/components/Icon';
import { LinkedText } from '@/components/LinkedText';
import { LoadNotice } from '@/components/LoadNotice';
import { Picture } from '@/components/Picture';
import { Spinner } from '@/components/Spinner';
import { Waiting } from '@/components/Waiting';
import { colorSchemes } from '@/components/theme';
import { isBlank } from '@/domain/basics/words';
import { joinedName } from '@/domain/people/names';
import { deviceLines } from '@/domain/shop/cartAmounts';
import { money } from '@/domain/shop/prices';
import { useAppNavigation } from '@/routes';
import type { DeliveryAddress } from '@/services/records';
import { useAppSelector } from '@/store';
import { AddressPopup } from './AddressPopup';
import { CartAmounts, CartSum } from './CartSum';
import { CouponArea } from './CouponArea';
import { PaidNotice } from './PaidNotice';
import { useCart } from './useCart';
import { useCheckout } from './useCheckout';

/** Nothing can be sent to an address without a telephone number or a pin code. */
const isWhole = (address: DeliveryAddress | null | undefined) =>
  [address?.address, address?.phoneNo, address?.pincode].every((part) => !isBlank(part ?? ''));

interface AddressRowProps {
  address: DeliveryAddress | null | undefined;
  /** Without it the address stays as it is. */
  onEdit?: () => void;
}

/** Where the device goes, as the server has it. */
function AddressRow({ address, onEdit }: AddressRowProps) {
  const { firstName, middleName, lastName } = useAppSelector((state) => state.product.profileDetails);
  const text = address
    ? `\n${joinedName(firstName, middleName, lastName)}\n${address.phoneNo ?? ''}\n${address.address ?? ''} ${address.pincode ?? ''}`
    : '(Not specified)';
  return (
    <View style={styles.address}>
      <Icon name="map-marker" colour={colorSchemes.appThemeblue} />
      <CustomText
        desc={`Delivery address: ${text}`}
        p1
        regular
        numberOfLines={8}
        textColor={colorSchemes.blackTwo}
        style={styles.fill}
      />
      {onEdit && (
        <Button
          label={address ? 'Edit' : 'Add'}
          accessibilityLabel={address ? 'Edit the delivery address' : 'Add a delivery address'}
          icon={address ? 'pencil-outline' : 'plus'}
          kind="link"
          onPress={onEdit}
        />
      )}
    </View>
  );
}

/** The device in the cart: where it goes, what it costs, and the payment. */
export default function DeviceCart() {
  const navigation = useAppNavigation();
  const userId = useAppSelector((state) => state.product.profileDetails.id ?? '');
  const cart = useCart();
  const device = cart.value?.product;
  const order = device ? cart.value?.order : undefined;
  const isPaid = order?.paid === true;
  const stored = cart.value?.address;
  const address = isWhole(stored) ? stored : undefined;
  const checkout = useCheckout('product', cart.value, { orderid: '' }, cart.reload);

  // Each cart without an address asks for one by itself, until it is told to wait. What is being typed stays
  // open, whatever becomes of the cart behind it.
  const [popup, setPopup] = useState<{ cart: unknown; open: boolean }>();
  const isNewCart = popup?.cart !== cart.value;
  const asks = popup?.open || (isNewCart && order !== undefined && !address);
  const setAsks = (open: boolean) => setPopup({ cart: cart.value, open });

  const lines = order && !cart.coupon.exchanging ? deviceLines(order, cart.value?.discountDescription) : [];
  const isShown = order !== undefined && !checkout.paying && cart.failure === undefined;
  return (
    <FormPage
      title="Cart Details"
      onBack={() => navigation.goBack()}
      footer={
        isShown ? (
          <View style={styles.pay}>
            <CartSum lines={lines} />
            <Button
              icon="cart-outline"
              label={isPaid ? 'Show my order' : cart.value?.buttonName || 'Pay'}
              busy={cart.changing}
              step={FINAL}
              onPress={address || isPaid ? checkout.pay : () => setAsks(true)}
            />
          </View>
        ) : undefined
      }
    >
      {checkout.paying ? (
        <Waiting text={checkout.progress} />
      ) : cart.value === undefined || cart.failure !== undefined ? (
        <LoadNotice load={{ ...cart, value: undefined }} failure={`Your cart couldn't be loaded: ${cart.failure}`} />
      ) : !order ? (
        <EmptyState text="No Records Found" />
      ) : (
        <>
          {isPaid && <PaidNotice />}
          <View style={styles.card}>
            {device?.images?.[0] !== undefined && <Picture address={device.images[0]} style={styles.picture} />}
            <View style={styles.fill}>
              <View style={styles.head}>
                <CustomText desc={device?.title ?? ''} h5 bold textColor={colorSchemes.black} style={styles.fill} />
                <CustomText desc={order.price ? money(order.price, 1) : '0'} h5 bold textColor={colorSchemes.black} />
              </View>
              <LinkedText desc={device?.description ?? ''} p2 regular textColor={colorSchemes.greyBlack} />
            </View>
          </View>
          {!isPaid && <CouponArea coupon={cart.coupon} offered={Boolean(order.totalPrice)} />}
          {cart.coupon.exchanging ? (
            <Spinner />
          ) : (
            <>
              <AddressRow address={address} onEdit={isPaid ? undefined : () => setAsks(true)} />
              <CartAmounts lines={lines} />
            </>
          )}
        </>
      )}
      {order && !isPaid && !checkout.paying && (
        <AddressPopup
          key={[order.id, ...Object.values(stored ?? {})].join(' ')}
          visible={asks}
          orderId={order.id}
          userId={userId}
          stored={stored}
          onClose={() => setAsks(false)}
          onSaved={async () => {
            await cart.reload();
            setAsks(false);
          }}
        />
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 12,
    padding: 14,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: colorSchemes.lightGray,
  },
  picture: { width: 64, height: 64, borderRadius: 14 },
  fill: { flex: 1 },
  head: { flexDirection: 'row', gap: 12 },
  address: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  pay: { gap: 10 },
});
