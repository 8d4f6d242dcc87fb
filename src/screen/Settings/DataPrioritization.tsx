/*
 * Loads the ranked sources of a person and shows them as one foldable group per category, with
 * rows that can be dragged. A new order appears on the page at once and is sent afterwards; if the
 * server refuses it, the lists are loaded again. Requests are chained through a ref, because two
 * drags can follow each other faster than the answers come.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { DragList } from '@/components/lists/DragList';
import { LoadNotice } from '@/components/LoadNotice';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { useLoaded } from '@/components/useLoaded';
import { platformKind } from '@/platform/device';
import type { RankedSource } from '@/services/records';
import { getDevicePriorityList, setDevicePriorityList } from '@/services/requests/devices';
import { useAppSelector } from '@/store';
import { groups, isShown, ranksOf, sourceIcon, sourceLabel, sourcesOf, withOrder } from './sources';

/**
 * The height DragList reckons with for each row. The drawn row is 6 lower, 50 of 56, which leaves
 * the gap between neighbours.
 */
const ROW = 56;

/** For each kind of figure the sources that know it, to be put in the order in which they count. */
export function DataPrioritization({ onHold }: { onHold: (holds: boolean) => void }) {
  const conclude = useConclude();
  const userId = useAppSelector((state) => state.product.productData?.id);
  const lists = useLoaded(userId, () => getDevicePriorityList(userId ?? ''), { onFocus: true });
  // The category of the open group, so opening one closes the other; undefined means that all are
  // closed.
  const [open, setOpen] = useState<string>();
  const { value } = lists;
  /** An order is sent once the one before has been answered, so that the last one stays. */
  const before = useRef<Promise<unknown>>(Promise.resolve());

  const reorder = async (category: string, sources: RankedSource[]) => {
    const ranks = ranksOf(sources, category, userId ?? '');
    // Places count from 1: dragging C to the top of A, B, C gives C 1, A 2 and B 3.
    const ranked = sources.map((source, place) => ({ ...source, sequence: place + 1 }));
    // The old entry is found by its trimmed, lower-case id, so ' Weight ' is replaced by 'weight'
    // and not kept beside it. The new entry goes to the end, which doesn't matter, as the page
    // follows the order of groups.
    lists.change([
      ...(value ?? []).filter(({ _id }) => _id?.trim().toLowerCase() !== category),
      { _id: category, deviceList: ranked },
    ]);
    const sent = before.current.then(() => setDevicePriorityList(ranks));
    // Has to be set before the await: a drag made in the meantime must find this request to queue
    // behind.
    before.current = sent;
    const saved = await sent;
    conclude(saved, { what: 'order of sources' });
    // The server's order is the one that counts.
    if (!saved.ok) await lists.reload();
  };

  if (!value) return <LoadNotice load={lists} failure="Your sources couldn't be loaded." />;
  // The rows hold only the sources that isShown lets through on this phone, but reorder replaces
  // the whole list of the category. So withOrder is given the full list along with the new order
  // of the shown ones.
  return groups.map(({ label, category, icon }) => {
    const isOpen = open === category;
    const all = sourcesOf(value, category);
    return (
      <View key={category} style={isOpen && styles.open}>
        <Pressable
          nativeID={isOpen ? `${category}-open` : undefined}
          accessibilityRole="button"
          aria-expanded={isOpen}
          onPress={() => setOpen(isOpen ? undefined : category)}
          style={styles.header}
        >
          <Icon name={icon} size={26} colour={colorSchemes.appThemeblue} />
          <View style={styles.label}>
            <CustomText desc={label} h5 semibold textColor={colorSchemes.blackTwo} />
          </View>
          <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} />
        </Pressable>
        {isOpen && (
          <DragList
            items={all.filter((source) => isShown(source, platformKind()))}
            keyOf={({ _id, name }) => _id ?? name ?? ''}
            nameOf={sourceLabel}
            rowHeight={ROW}
            onHold={onHold}
            onReorder={(shown) => void reorder(category, withOrder(all, shown))}
            renderRow={(source) => (
              <View style={styles.row}>
                <Icon name={sourceIcon(source)} size={20} colour={colorSchemes.qvBlue} />
                <CustomText desc={sourceLabel(source)} h5 regular textColor={colorSchemes.blackTwo} />
              </View>
            )}
          />
        )}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  open: { backgroundColor: colorSchemes.whiteFour },
  header: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: 20 },
  label: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    height: ROW - 6,
    marginLeft: 20,
    paddingHorizontal: 14,
    borderRadius: 12,
    backgroundColor: colorSchemes.white,
  },
});
