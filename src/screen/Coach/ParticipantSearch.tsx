/*
 * Shows the participants handed over by the calling page and narrows them as the coach types. A
 * tap stores the picked one and goes back; the result travels through the store, not through the
 * route. Nothing is requested here, so the list is as current as the one the caller had.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LongList } from '@/components/lists/LongList';
import { SearchField } from '@/components/fields/SearchField';
import { SheetPage } from '@/components/SheetPage';
import { fullName } from '@/domain/people/names';
import { rankedSearch } from '@/domain/basics/rankedSearch';
import { useAppNavigation, useRouteParameters } from '@/routes';
import type { NavigatorParticipant } from '@/services/records';
import { PersonRow } from '@/shared/participant/PersonRow';
import { useAppDispatch } from '@/store';
import { addSelectedParticipant } from '@/store/actions';

/** Picks one of the coach's participants for the health navigator. */
export default function ParticipantSearch() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  // Without a list among the route's parameters the page shows an empty list instead of failing on
  // undefined.
  const { participantList = [] } = useRouteParameters('ParticipantSearch');
  const [text, setText] = useState('');
  // Worked out anew on each render from the text, with no second copy of the list to keep in step.
  // An empty field shows the list in its given order; the ranking applies only to a search.
  // Missing names or emails are searched as empty text.
  const shown =
    text === ''
      ? participantList
      : rankedSearch(participantList, text, ({ email, firstName, lastName }) =>
          [email, firstName, lastName].map((value) => value ?? ''),
        );

  const pick = (participant: NavigatorParticipant) => {
    // Stored before going back, so the page beneath already finds the new participant when it
    // returns to the front.
    dispatch(addSelectedParticipant({ ...participant }));
    navigation.goBack();
  };

  return (
    <SheetPage title="Choose your participant" onBack={navigation.goBack}>
      <View style={styles.search}>
        <SearchField value={text} onChangeText={setText} autoFocus />
      </View>
      <LongList
        items={shown}
        keyOf={({ id, email }) => String(id ?? email)}
        renderRow={(participant) => (
          <View style={styles.row}>
            <PersonRow
              name={fullName(participant)}
              detail={participant.email ?? ''}
              onPress={() => pick(participant)}
            />
          </View>
        )}
        contentContainerStyle={styles.list}
      />
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  search: { paddingHorizontal: 16, paddingTop: 20, paddingBottom: 8 },
  list: { paddingBottom: 40 },
  row: { paddingHorizontal: 20 },
});
