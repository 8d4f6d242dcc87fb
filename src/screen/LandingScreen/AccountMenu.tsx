import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '@/components/popups/BottomSheet';
import { Icon } from '@/components/Icon';
import { IconButton } from '@/components/IconButton';
import { ListRow } from '@/components/lists/ListRow';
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
      <IconButton
        icon="account-circle"
        label="Account"
        size={34}
        colour={colorSchemes.white}
        onPress={() => setOpen(true)}
        style={styles.button}
      />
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
  button: { width: 52, height: 52 },
  menu: { paddingBottom: 24 },
});
