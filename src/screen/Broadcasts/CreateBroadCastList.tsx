import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FlatList } from 'react-native';
import { Missing } from '@/assets/pictures/missing';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { LoadNotice } from '@/components/LoadNotice';
import { LongList } from '@/components/lists/LongList';
import { SearchField } from '@/components/fields/SearchField';
import { SheetPage } from '@/components/SheetPage';
import { TextField } from '@/components/fields/TextField';
import { useFaults } from '@/components/fields/useFaults';
import { isBlank } from '@/domain/basics/words';
import { colorSchemes } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { useLoaded } from '@/components/useLoaded';
import { keyOf, searchedData, tapped, without } from '@/domain/people/recipients';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { showToast } from '@/services/notices';
import type { BroadcastListEntry, BroadcastRecipient } from '@/services/records';
import { getusersBasedonProgram, saveBroadcastList } from '@/services/requests/broadcasts';
import { useAppDispatch, useAppSelector } from '@/store';
import { storeSelectedBroadcastList } from '@/store/actions';
import { FilterPopup } from './FilterPopup';
import { FilterUsersByPlan } from './FilterUsersByPlan';
import { Recipient } from './Recipient';

const EMPTY = 'Name of the list should not be empty';
const SPECIAL = 'Name of the list should not be contain any special character';

/** A new list of participants: with a name it is kept among the lists, without one a message goes to it next. */
export default function CreateBroadCastList() {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const dispatch = useAppDispatch();
  const { createByName = true } = useRouteParameters('CreateBroadCastList');
  const navigatorId = useAppSelector((state) => state.product.profileDetails.id) ?? '';
  const [members, setMembers] = useState<BroadcastRecipient[]>([]);
  const [name, setName] = useState('');
  const [text, setText] = useState('');
  const [errorOf, setFaults] = useFaults({ name });
  const isSpecial = name !== '' && !/^[-\w\s]+$/.test(name);
  const [filters, setFilters] = useState(false);
  const list = useRef<FlatList<BroadcastRecipient>>(null);
  const users = useLoaded(navigatorId || undefined, () =>
    getusersBasedonProgram({ navId: navigatorId, planId: '_', type: 'ALL', activeStatus: '_' }),
  );

  const saveListToDB = async (list: BroadcastRecipient[]) => {
    const title = createByName ? name : '';
    const answer = await saveBroadcastList({ title, navigatorId, broadcastUsersList: list });
    if (answer.ok) showToast('List saved successfully');
    // Whoever has left meanwhile may have chosen another list for the message.
    const leadOn = ({ broadcastDTOList: saved }: BroadcastListEntry) => {
      if (createByName) return navigation.navigate('BroadCastList');
      // Without a list in the reply none is chosen: the message would go to the one before.
      const members = saved?.broadcastUsersList ?? list;
      dispatch(storeSelectedBroadcastList(saved?.id ? { ...saved, broadcastUsersList: members } : {}));
      navigation.navigate('BroadCastHome');
    };
    conclude(answer, { what: 'list', then: leadOn });
  };

  if (!createByName) {
    return (
      <SheetPage title="Add users" onBack={navigation.goBack}>
        <FilterUsersByPlan fullView addedusersList={members} onAdd={saveListToDB} />
      </SheetPage>
    );
  }

  const handleSaveList = () => {
    if (text !== '') return setText('');
    setFaults({ name: isBlank(name) ? EMPTY : undefined });
    if (!isBlank(name) && !isSpecial) return saveListToDB(members);
    // The name stands above the first row.
    list.current?.scrollToOffset({ offset: 0 });
  };

  const searches = text !== '';
  const shown = searches ? searchedData(text, users.value, 'userName') : members;
  const chosenIds = new Set(members.map(({ userId }) => userId));
  const notice = () => {
    if (searches && !users.value) return <LoadNotice load={users} failure="The participants couldn't be loaded." />;
    if (shown.length > 0) {
      return (
        !searches && (
          <CustomText desc={`${members.length} Users added`} p2 semibold textColor={colorSchemes.greyBlack} />
        )
      );
    }
    return (
      <View style={styles.middle}>
        {searches ? (
          <Missing />
        ) : (
          <>
            <Icon name="arrow-up" size={36} colour={colorSchemes.appButtonTheme} />
            <CustomText desc="Add users by searching for a name" h5 regular center textColor={colorSchemes.greyBlack} />
          </>
        )}
      </View>
    );
  };

  return (
    <SheetPage title="New Broadcast List" onBack={navigation.goBack}>
      <LongList
        ref={list}
        items={shown}
        keyOf={keyOf}
        renderRow={(person) => (
          <Recipient
            person={person}
            {...(searches
              ? { chosen: chosenIds.has(person.userId), onPress: () => setMembers(tapped(members, person)) }
              : { withPicture: true, onRemove: () => setMembers(without(members, person)) })}
          />
        )}
        header={
          <View style={styles.form}>
            <TextField
              label="Enter the name of the list"
              placeholder="Enter the name of the list"
              autoCapitalize="none"
              multiline
              numberOfLines={2}
              value={name}
              onChangeText={setName}
              error={isSpecial ? SPECIAL : errorOf('name')}
            />
            <View style={styles.search}>
              <View style={styles.fill}>
                <SearchField value={text} onChangeText={setText} />
              </View>
              <Button
                label="Filter users"
                kind="outlined"
                icon="tune-variant"
                onPress={() => setFilters(true)}
                style={styles.filter}
              />
            </View>
            {notice()}
          </View>
        }
        contentContainerStyle={styles.content}
      />
      <View style={styles.footer}>
        <Button
          label="Save List"
          step={searches ? 'search' : 'save'}
          disabled={members.length === 0}
          onPress={handleSaveList}
        />
      </View>
      <FilterPopup
        visible={filters}
        chosen={members}
        onAdd={(chosen) => {
          setMembers(chosen);
          setFilters(false);
        }}
        onClose={() => setFilters(false)}
      />
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingHorizontal: 20, paddingBottom: 24 },
  form: { gap: 16, paddingTop: 24, paddingBottom: 8 },
  search: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  filter: { paddingHorizontal: 12 },
  middle: { alignItems: 'center', gap: 12, paddingVertical: 32 },
  footer: { paddingHorizontal: 20, paddingVertical: 12 },
});
