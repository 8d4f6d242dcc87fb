import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { LongList } from '@/components/LongList';
import { SearchField } from '@/components/SearchField';
import { SheetPage } from '@/components/SheetPage';
import { colorSchemes } from '@/components/theme';
import { fullName } from '@/domain/names';
import { rankedSearch } from '@/domain/rankedSearch';
import { useAppNavigation, useRouteParameters } from '@/routes';
import type { NavigatorParticipant } from '@/services/records';
import { useAppDispatch } from '@/store';
import { addSelectedParticipant } from '@/store/actions';

/** Picks one of the coach's participants for the health navigator. */
export default function ParticipantSearch() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const { participantList = [] } = useRouteParameters('ParticipantSearch');
  const [text, setText] = useState('');
  const shown =
    text === ''
      ? participantList
      : rankedSearch(participantList, text, ({ email, firstName, lastName }) =>
          [email, firstName, lastName].map((value) => value ?? ''),
        );

  const pick = (participant: NavigatorParticipant) => {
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
        rowHeight={ROW}
        renderRow={(participant) => (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`${fullName(participant)}, ${participant.email ?? ''}`}
            onPress={() => pick(participant)}
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          >
            <CustomText desc={fullName(participant)} h5 bold numberOfLines={1} textColor={colorSchemes.blackTwo} />
            <CustomText desc={participant.email} p2 regular numberOfLines={1} textColor={colorSchemes.warmGrey} />
          </Pressable>
        )}
        contentContainerStyle={styles.list}
      />
    </SheetPage>
  );
}

const ROW = 68;

const styles = StyleSheet.create({
  search: { paddingHorizontal: 16, paddingTop: 20, paddingBottom: 8 },
  list: { paddingBottom: 40 },
  row: {
    height: ROW,
    justifyContent: 'center',
    gap: 2,
    marginHorizontal: 16,
    paddingHorizontal: 8,
    borderBottomWidth: 1,
    borderColor: colorSchemes.lightBlack,
  },
  pressed: { backgroundColor: colorSchemes.iceBlue },
});
