import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { BottomSheet } from '@/components/BottomSheet';
import { Icon } from '@/components/Icon';
import { ListRow } from '@/components/ListRow';
import { colorSchemes } from '@/components/theme';

interface AccountMenuProps {
  email: string;
  onChangePassword: () => void;
  onLogout: () => void;
}

export function AccountMenu({ email, onChangePassword, onLogout }: AccountMenuProps) {
  const [open, setOpen] = useState(false);
  const choose = (action: () => void) => () => {
    setOpen(false);
    action();
  };
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Account"
        onPress={() => setOpen(true)}
        style={styles.button}
      >
        <Icon name="account-circle" size={34} colour={colorSchemes.white} />
      </Pressable>
      <BottomSheet visible={open} onClose={() => setOpen(false)}>
        <View style={styles.menu}>
          <ListRow title={email} left={<Icon name="account" />} />
          <ListRow title="Change password" left={<Icon name="lock-outline" />} onPress={choose(onChangePassword)} />
          <ListRow title="Logout" left={<Icon name="logout" />} onPress={choose(onLogout)} />
        </View>
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  button: { width: 52, height: 52, alignItems: 'center', justifyContent: 'center' },
  menu: { paddingBottom: 24 },
});
