import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { SwipedRow } from '@/components/lists/SwipedRow';
import { colorSchemes } from '@/components/theme';
import { showAlert, showToast } from '@/services/notices';
import type { CareTeamMember } from '@/services/records';
import { setStar } from '@/services/requests/chat';
import { store } from '@/store';

interface StarredRowProps {
  member: CareTeamMember;
  thread: string | number;
  open: boolean;
  onOpen: () => void;
  onClose: () => void;
  /** The server has set the star, or taken it away. */
  onChanged: (starred: boolean) => unknown;
  children: ReactNode;
}

/** A coach's row: pushed to the left it shows the way to star the conversation, or to take the star away. */
export function StarredRow({ member, thread, open, onOpen, onClose, onChanged, children }: StarredRowProps) {
  const { name = '', receiverStar = false } = member;
  const action = receiverStar ? 'Unstar' : 'Star';

  const change = async () => {
    const answer = await setStar(store.getState().product.profileDetails.id ?? '', thread, !receiverStar);
    if (!answer.ok) return showToast(answer.reason);
    showToast(`${name} ${action}red`);
    await onChanged(!receiverStar);
  };
  const ask = () => {
    onClose();
    showAlert('', `Do you want to ${action}?`, [
      { text: 'Yes', onPress: () => void change() },
      { text: 'No', role: 'cancel' },
    ]);
  };

  return (
    <SwipedRow
      to="left"
      open={open}
      onOpen={onOpen}
      onClose={onClose}
      action={
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`${action} ${name}`}
          onPress={ask}
          style={[styles.star, { backgroundColor: receiverStar ? colorSchemes.cleanRed : colorSchemes.appThemeblue }]}
        >
          <CustomText desc={action} p2 bold textColor={colorSchemes.white} />
        </Pressable>
      }
    >
      {children}
    </SwipedRow>
  );
}

const styles = StyleSheet.create({
  star: { flex: 1, width: 75, alignItems: 'center', justifyContent: 'center' },
});
