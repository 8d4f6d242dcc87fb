/*
 * Lists the patients of one group for the signed-in coach and opens the details of the one tapped.
 * The route names the group and, if known, how many patients it had; that number is the first size
 * asked of getPatientsList. Pulling down or using the hint runs refresh, which raises the size and
 * loads again. The header carries the load notice and the empty text, so both stand above the
 * rows.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyState } from '@/components/EmptyState';
import { LoadNotice } from '@/components/LoadNotice';
import { LongList } from '@/components/lists/LongList';
import { PullHint } from '@/components/lists/PullHint';
import { SheetPage } from '@/components/SheetPage';
import { useLoaded } from '@/components/useLoaded';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { getPatientsList } from '@/services/requests/coaching';
import { useAppSelector } from '@/store';
import { PatientCard } from './PatientCard';

/** More than most coaches look after. */
const MANY = 1000;

/** The participants behind one of the tiles of a coach's first page. */
export default function PatientsList() {
  const navigation = useAppNavigation();
  const { listType = 'allPatients', titleText, count = MANY } = useRouteParameters('PatientsList');
  const coachId = useAppSelector((state) => state.product.profileDetails.id);
  const [refreshing, setRefreshing] = useState(false);
  // Since the tile has counted, others may have joined the group.
  const size = useRef(count);
  // The loader reads size.current when it runs, so a reload asks for the size that holds then. The
  // key joins coach and group, as the answer depends on both.
  const patients = useLoaded(coachId && `${coachId}/${listType}`, () =>
    getPatientsList(coachId ?? '', listType, size.current),
  );
  const refresh = async () => {
    // Must come before reload. A tile count of 12 asks for 12 patients at first and for 1000 on
    // refresh; a count of 1500 stays 1500.
    size.current = Math.max(MANY, count);
    setRefreshing(true);
    await patients.reload();
    setRefreshing(false);
  };

  return (
    <SheetPage title={titleText} onBack={navigation.goBack}>
      <LongList
        items={patients.value ?? []}
        keyOf={({ id, email }) => String(id ?? email)}
        renderRow={(patient) => (
          <View style={styles.row}>
            <PatientCard patient={patient} onPress={() => navigation.navigate('PatientDetails', { patient })} />
          </View>
        )}
        header={
          <>
            <PullHint onRefresh={() => void refresh()} />
            <LoadNotice load={patients} failure="Your patients couldn't be loaded." />
            {patients.value?.length === 0 && !patients.failure && <EmptyState text="No patients found" />}
          </>
        }
        onRefresh={() => void refresh()}
        refreshing={refreshing}
        contentContainerStyle={styles.content}
      />
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 8, paddingBottom: 40 },
  row: { paddingHorizontal: 16, paddingBottom: 12 },
});
