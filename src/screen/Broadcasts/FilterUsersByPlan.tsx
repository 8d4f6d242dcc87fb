import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Missing } from '@/assets/pictures/missing';
import { useBars } from '@/components/appWindow';
import { Button } from '@/components/Button';
import { ChoiceField } from '@/components/fields/ChoiceField';
import { CustomText } from '@/components/CustomText';
import { GivesWay } from '@/components/keyboard/GivesWay';
import { LoadFailure } from '@/components/LoadFailure';
import { LoadNotice } from '@/components/LoadNotice';
import { LongList } from '@/components/lists/LongList';
import { SearchField } from '@/components/fields/SearchField';
import { colorSchemes } from '@/components/theme';
import { useLoaded } from '@/components/useLoaded';
import { afterControl, controlsFor, firstControls, keyOf, searchedData, tapped } from '@/domain/people/recipients';
import type { BroadcastRecipient } from '@/services/records';
import { getProgramsList, getusersBasedonProgram } from '@/services/requests/broadcasts';
import type { ParticipantChoice } from '@/services/requests/broadcasts';
import { useAppDispatch, useAppSelector } from '@/store';
import { storeProgramsList, storeUsersBasedonProgam } from '@/store/actions';
import { Recipient } from './Recipient';

const userTypes: Record<string, Pick<ParticipantChoice, 'type' | 'activeStatus'>> = {
  'All Users': { type: 'ALL', activeStatus: '_' },
  'Subscribed users (active)': { type: 'SUBSCRIBED', activeStatus: 'true' },
  'Subscription expired (inactive)': { type: 'SUBSCRIBED', activeStatus: 'false' },
  'Free Users': { type: 'UNSUBSCRIBED', activeStatus: '_' },
};
const ANY = 'Any';

interface FilterUsersByPlanProps {
  /** Fills a page of its own, with pictures; otherwise it stands in a popup. */
  fullView?: boolean;
  addedusersList: readonly BroadcastRecipient[];
  /** Given everybody who is chosen, never nobody. */
  onAdd: (chosen: BroadcastRecipient[]) => unknown;
}

/** Picks participants by plan, subscription and name. Who was picked stays so, whatever the filter shows next. */
export function FilterUsersByPlan({ fullView = false, addedusersList, onAdd }: FilterUsersByPlanProps) {
  const dispatch = useAppDispatch();
  const { bottom } = useBars();
  const navId = useAppSelector((state) => state.product.profileDetails.id);
  const plans = useAppSelector((state) => state.broadCast.programmsList);
  const [chosen, setChosen] = useState<readonly BroadcastRecipient[]>(addedusersList);
  const [userType, setUserType] = useState('All Users');
  const [plan, setPlan] = useState(ANY);
  const [text, setText] = useState('');
  const [controls, setControls] = useState(firstControls);

  const programs = useLoaded('plans', async () => {
    const answer = await getProgramsList();
    if (answer.ok && answer.body.length > 0) dispatch(storeProgramsList(answer.body));
    return answer;
  });
  // Only those of the filter that is set: "Select All" takes whoever is shown.
  const users = useLoaded(
    navId && plan ? `${navId}/${plan}/${userType}` : undefined,
    () => {
      const planId = plan === ANY ? '_' : plan;
      const choice = userTypes[userType] ?? { type: 'ALL', activeStatus: '_' };
      return getusersBasedonProgram({ planId, navId: navId ?? '', ...choice });
    },
    { onAnswer: (answer) => answer.ok && dispatch(storeUsersBasedonProgam(answer.body)) },
  );
  const shown = searchedData(text, users.value, 'userName');
  const chosenIds = new Set(chosen.map(({ userId }) => userId));

  const tap = (person: BroadcastRecipient) => {
    setControls({ ...controls, plan });
    setChosen(tapped(chosen, person));
  };
  const press = (control: 'Select All' | 'Remove All') => {
    const after = afterControl(control, plan, chosen, shown);
    setControls(after.controls);
    setChosen(after.chosen);
  };

  const list = () => {
    if (plan === '') {
      return (
        <CustomText desc="Select a plan to see user list" p2 regular center textColor={colorSchemes.brownishGrey} />
      );
    }
    if (!users.value) return <LoadNotice load={users} failure="The participants couldn't be loaded." />;
    return (
      <>
        <View style={styles.count}>
          <CustomText desc={`Showing ${shown.length} users`} p2 semibold textColor={colorSchemes.greyBlack} />
          <View style={styles.controls}>
            {controlsFor(controls, plan, chosen.length).map((control) => (
              <Button key={control} label={control} kind="link" onPress={() => press(control)} />
            ))}
          </View>
        </View>
        {shown.length === 0 && (
          <View style={styles.nobody}>
            <Missing />
          </View>
        )}
      </>
    );
  };

  return (
    <View style={[styles.panel, { paddingBottom: bottom }]}>
      {!fullView && (
        <GivesWay>
          <CustomText
            accessibilityRole="header"
            desc="Filter users"
            h4
            bold
            textColor={colorSchemes.black}
            style={styles.title}
          />
        </GivesWay>
      )}
      <LongList
        items={shown}
        keyOf={keyOf}
        renderRow={(person) => (
          <Recipient
            person={person}
            withPicture={fullView}
            chosen={chosenIds.has(person.userId)}
            onPress={() => tap(person)}
          />
        )}
        header={
          <View style={styles.filters}>
            <ChoiceField
              label="Select a user type"
              choices={Object.keys(userTypes).map((label) => ({ label, value: label }))}
              chosen={userType}
              onChoose={setUserType}
            />
            <ChoiceField
              label="Select a plan"
              choices={[
                { label: ANY, value: ANY },
                ...plans.map(({ planId = '', planName = '' }) => ({ label: planName, value: planId })),
              ]}
              chosen={plan}
              onChoose={setPlan}
            />
            {programs.failure !== undefined && plans.length === 0 && !programs.loading && (
              <LoadFailure small text="The plans couldn't be loaded." onRetry={programs.reload} />
            )}
            <SearchField label="Search by user name" value={text} onChangeText={setText} />
            {list()}
          </View>
        }
        contentContainerStyle={styles.content}
      />
      <View style={!fullView && styles.footer}>
        <Button
          label={fullView ? 'Done' : 'Add'}
          disabled={chosen.length === 0}
          onPress={() => onAdd([...chosen])}
          style={fullView && styles.done}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1 },
  title: { paddingHorizontal: 20, paddingTop: 18, paddingBottom: 10 },
  content: { paddingHorizontal: 20, paddingBottom: 24 },
  filters: { gap: 14, paddingTop: 20 },
  count: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  controls: { flexDirection: 'row' },
  nobody: { alignItems: 'center', paddingVertical: 16 },
  footer: { paddingHorizontal: 20, paddingVertical: 12 },
  done: { borderRadius: 0 },
});
