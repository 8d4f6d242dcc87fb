import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { Thumbnail } from '@/components/Thumbnail';
import { bookingAllowed, chatAllowed } from '@/domain/people/contactRules';
import { initials } from '@/domain/people/names';
import { checkNavigator } from '@/domain/people/roles';
import type { CareTeamMember } from '@/services/records';

interface MemberRowProps {
  member: CareTeamMember;
  /** How much the reader may know and do: participants see coaches, coaches see participants. */
  asCoach: boolean;
  /** Whether the row offers the ways of contact. */
  withControls: boolean;
  /** While the conversation is on its way. */
  opens: boolean;
  onPress: () => void;
  onChat: () => void;
  onBook: () => void;
}

interface ContactProps {
  icon: IconName;
  label: string;
  name: string;
  onPress: () => void;
}

function Contact({ icon, label, name, onPress }: ContactProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${label}, ${name}`}
      onPress={onPress}
      style={styles.contact}
    >
      <Icon name={icon} size={16} colour={colorSchemes.appButtonTheme} />
      <CustomText desc={label} p2 bold textColor={colorSchemes.appButtonTheme} />
    </Pressable>
  );
}

/** Somebody to write to, with what is unread and, for participants, the ways of contact. */
export function MemberRow({ member, asCoach, withControls, opens, onPress, onChat, onBook }: MemberRowProps) {
  const { name = '', specialization, role, communicationTypes, receiverStar, unread = 0 } = member;
  const mayChat = withControls && chatAllowed(communicationTypes);
  const mayBook = withControls && checkNavigator(role) && bookingAllowed(communicationTypes);
  const label = [name, specialization, unread > 0 && `${unread} unread`].filter(Boolean).join(', ');
  return (
    <View style={styles.row}>
      <Pressable accessibilityRole="button" accessibilityLabel={label} onPress={onPress} style={styles.person}>
        <Thumbnail source={member.user_image} initials={asCoach ? initials(...name.split(' ')) : undefined} />
        <View style={styles.words}>
          <View style={styles.name}>
            <View style={styles.shrinks}>
              <CustomText desc={name} h5 bold numberOfLines={1} textColor={colorSchemes.blackTwo} />
            </View>
            {asCoach && receiverStar === true && <Icon name="star" size={18} colour={colorSchemes.orangeYellow} />}
          </View>
          {!asCoach && Boolean(specialization) && (
            <CustomText desc={specialization ?? ''} p2 regular numberOfLines={1} textColor={colorSchemes.greyBlack} />
          )}
        </View>
        {opens && <Spinner size="small" />}
        {unread > 0 && (
          <View style={styles.pill}>
            <CustomText desc={unread} p3 bold textColor={colorSchemes.black} />
          </View>
        )}
      </Pressable>
      {(mayChat || mayBook) && (
        <View style={styles.controls}>
          {mayChat && <Contact icon="chat-outline" label="Chat" name={name} onPress={onChat} />}
          {mayBook && <Contact icon="calendar" label="Book an appointment" name={name} onPress={onBook} />}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 12, paddingHorizontal: 20, gap: 10, backgroundColor: colorSchemes.white },
  person: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 14 },
  words: { flex: 1, gap: 2 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  shrinks: { flexShrink: 1 },
  pill: {
    minWidth: 26,
    height: 26,
    paddingHorizontal: 8,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#ea7384',
  },
  controls: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingLeft: 62 },
  contact: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: 10,
    borderWidth: 1.5,
    borderColor: colorSchemes.appButtonTheme,
    borderRadius: 22,
  },
});
