import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Missing } from '@/assets/pictures/missing';
import { Button } from '@/components/Button';
import { ButtonRow } from '@/components/ButtonRow';
import { CustomText } from '@/components/CustomText';
import { EmptyState } from '@/components/EmptyState';
import { LoadNotice } from '@/components/LoadNotice';
import { IconButton } from '@/components/IconButton';
import { LongList } from '@/components/lists/LongList';
import { SheetPage } from '@/components/SheetPage';
import { colorSchemes } from '@/components/theme';
import { useLoaded } from '@/components/useLoaded';
import { timeText } from '@/domain/time/timeText';
import { useAppNavigation } from '@/routes';
import { tellFailure } from '@/services/ask';
import { newestReply } from '@/services/newestReply';
import type { SavedBroadcastList, BroadcastListEntry } from '@/services/records';
import { getBroadcastlistsApi, getBroadcastUserslists } from '@/services/requests/broadcasts';
import { useAppDispatch, useAppSelector } from '@/store';
import { storebroadcastlists, storebroadcastuserslist, storeSelectedBroadcastList } from '@/store/actions';

/** The coach's lists, to write to or to change. */
export default function BroadcastLists() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const navId = useAppSelector((state) => state.product.profileDetails.id);
  const [taps] = useState(newestReply);
  const lists = useLoaded(
    navId,
    async () => {
      const answer = await getBroadcastlistsApi({ navId: navId ?? '' });
      if (answer.ok) dispatch(storebroadcastlists(answer.body));
      return answer;
    },
    { onFocus: true },
  );
  const create = (createByName: boolean) => navigation.navigate('CreateBroadCastList', { createByName });

  /** Opens the next page with a list and its members; only the newest tap counts, while this page is in front. */
  const withMembers = async (list: SavedBroadcastList, goOn: (list: SavedBroadcastList) => void) => {
    const { isNewest } = taps.begin();
    const members = await getBroadcastUserslists({ listId: list.id ?? '' });
    if (!isNewest() || !navigation.isFocused()) return;
    if (members.ok) goOn({ ...list, broadcastUsersList: members.body });
    else tellFailure(members);
  };
  const handleEditBroadCastList = (list: SavedBroadcastList) =>
    withMembers(list, (whole) => {
      dispatch(storebroadcastuserslist(whole));
      navigation.navigate('EditBroadCastList');
    });
  const handleSaveList = (list: SavedBroadcastList) =>
    withMembers(list, (whole) => {
      dispatch(storeSelectedBroadcastList(whole));
      navigation.navigate('BroadCastHome');
    });

  const row = ({ broadcastDTOList, count = 0 }: BroadcastListEntry) => {
    const list = broadcastDTOList ?? {};
    const users = `${count} ${count > 1 ? 'Users' : 'User'}`;
    const name = list.title || users;
    return (
      <View style={styles.row}>
        <View style={styles.words}>
          <CustomText desc={list.title} h5 bold numberOfLines={2} textColor={colorSchemes.blackTwo} />
          <CustomText
            desc={`${users} •   created on ${timeText(list.createdAt, 'dd/MM/yyyy')}`}
            p3
            regular
            textColor={colorSchemes.brownishGrey}
          />
        </View>
        <IconButton
          icon="pencil-outline"
          label={`Change ${name}`}
          colour={colorSchemes.appButtonTheme}
          onPress={() => handleEditBroadCastList(list)}
          style={styles.mark}
        />
        <IconButton
          icon="plus-circle-outline"
          label={`Write to ${name}`}
          colour={colorSchemes.appButtonTheme}
          onPress={() => handleSaveList(list)}
          style={styles.mark}
        />
      </View>
    );
  };

  return (
    <SheetPage title="Add users" onBack={navigation.goBack}>
      <LongList
        items={lists.value ?? []}
        keyOf={({ broadcastDTOList }) => String(broadcastDTOList?.id)}
        renderRow={row}
        header={
          <>
            <ButtonRow style={styles.ways}>
              <Button label="Create new list" icon="plus" kind="outlined" onPress={() => create(true)} />
              <Button label="Add users without list " kind="outlined" onPress={() => create(false)} />
            </ButtonRow>
            <LoadNotice load={lists} failure="Your lists couldn't be loaded." />
            {lists.value?.length === 0 && !lists.failure && (
              <EmptyState
                picture={<Missing />}
                text="Looks like you do not have any existing lists"
                action={{ label: 'Create a new list', onPress: () => create(true) }}
              />
            )}
          </>
        }
        contentContainerStyle={styles.content}
      />
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16, paddingTop: 24, paddingBottom: 40 },
  ways: { paddingBottom: 16 },
  row: {
    minHeight: 68,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderColor: colorSchemes.lightBlack,
  },
  words: { flex: 1, gap: 2, paddingVertical: 10 },
  mark: { width: 48, height: 52 },
});
