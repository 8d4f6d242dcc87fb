import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadNotice } from '@/components/LoadNotice';
import { LongList } from '@/components/lists/LongList';
import { SheetPage } from '@/components/SheetPage';
import { SwipedTabs } from '@/components/lists/SwipedTabs';
import { Waiting } from '@/components/Waiting';
import { useLoaded } from '@/components/useLoaded';
import { timeText } from '@/domain/time/timeText';
import { useAppNavigation } from '@/routes';
import { getDeviceOrders } from '@/services/requests/shop';
import { DeviceOrderCard } from '@/shared/shop/DeviceOrderCard';
import { useAppSelector } from '@/store';
import PlanOrders from './PlanOrders';

const tabs = ['Subscriptions', 'Products'] as const;

/** All that somebody has bought: plans on one tab, devices on the other. */
export default function AllOrders() {
  const navigation = useAppNavigation();
  const userId = useAppSelector((state) => state.product.profileDetails.id);
  const devices = useLoaded(userId, () => getDeviceOrders(userId ?? ''), { onFocus: true });
  const [tab, setTab] = useState<(typeof tabs)[number]>('Subscriptions');
  const isFirstLoad = devices.value === undefined && devices.failure === undefined;
  return (
    <SheetPage title="Subscriptions & Products " onBack={() => navigation.goBack()}>
      {isFirstLoad ? (
        <Waiting />
      ) : (
        <SwipedTabs names={tabs} chosen={tab} onChoose={setTab} pills>
          {tab === 'Subscriptions' ? (
            <PlanOrders />
          ) : (
            <LongList
              items={devices.value ?? []}
              keyOf={(device) => `${device.order?.createdAt} ${device.products?.id}`}
              firstRows={5}
              header={<LoadNotice load={devices} failure={`Your devices couldn't be loaded: ${devices.failure}`} />}
              empty={devices.value && 'No Records Found'}
              renderRow={(device) => (
                <View style={styles.device}>
                  <DeviceOrderCard
                    order={device}
                    date={`Date of Order: ${timeText(device.order?.createdAt, 'dd-MM-yyyy')}`}
                    onTrack={(url) => navigation.navigate('AppWebView', { url, title: ' Track order' })}
                  />
                </View>
              )}
              style={styles.list}
              contentContainerStyle={styles.content}
            />
          )}
        </SwipedTabs>
      )}
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { padding: 16, paddingBottom: 60 },
  device: { marginBottom: 14 },
});
