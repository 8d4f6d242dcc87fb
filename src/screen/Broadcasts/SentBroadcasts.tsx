import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Missing } from '@/assets/pictures/missing';
import { EmptyState } from '@/components/EmptyState';
import { LoadNotice } from '@/components/LoadNotice';
import { LongList } from '@/components/lists/LongList';
import { SearchField } from '@/components/fields/SearchField';
import { SheetPage } from '@/components/SheetPage';
import { colorSchemes } from '@/components/theme';
import { useLoaded } from '@/components/useLoaded';
import { useOnFocus } from '@/components/useOnFocus';
import { searchedData } from '@/domain/people/recipients';
import { useAppNavigation } from '@/routes';
import { getRecentBroadcastlistsApi } from '@/services/requests/broadcasts';
import { useAppDispatch, useAppSelector } from '@/store';
import { storeSelectedBroadcastList } from '@/store/actions';
import { SentMessage } from './SentMessage';

/** What a coach has written to many, the latest first. */
export default function SentBroadcasts() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const navId = useAppSelector((state) => state.product.profileDetails.id);
  const [text, setText] = useState('');
  const sent = useLoaded(
    navId,
    async () => {
      const answer = await getRecentBroadcastlistsApi({ navId: navId ?? '' });
      return answer.ok
        ? { ...answer, body: answer.body.map((entry, place) => ({ ...entry, place, expand: false })) }
        : answer;
    },
    { onFocus: true },
  );
  useOnFocus(() => dispatch(storeSelectedBroadcastList({})));

  const toggle = (place: number) =>
    sent.change((entries) =>
      entries.map((entry) => (entry.place === place ? { ...entry, expand: !entry.expand } : entry)),
    );

  return (
    <SheetPage title="Recent Broadcasts" onBack={navigation.goBack} colour={colorSchemes.appThemeblue}>
      <LongList
        items={searchedData(text, sent.value, 'title', true)}
        keyOf={({ place }) => String(place)}
        renderRow={({ place, ...entry }) => <SentMessage {...entry} onToggle={() => toggle(place)} />}
        header={
          <View style={styles.head}>
            <SearchField value={text} onChangeText={setText} />
            <LoadNotice load={sent} failure="Your broadcasts couldn't be loaded." />
            {sent.value?.length === 0 && !sent.failure && (
              <EmptyState picture={<Missing />} text="Looks like you do not have any Broadcasts" />
            )}
          </View>
        }
        contentContainerStyle={styles.content}
      />
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 20, paddingBottom: 40 },
  head: { gap: 16, paddingTop: 24, paddingBottom: 8 },
});
