import { ScrollView } from 'react-native';
import { ListRow } from '@/components/lists/ListRow';
import { SheetPage } from '@/components/SheetPage';
import { useAppNavigation } from '@/routes';

/** The two ways to leave: for a while, or for good. */
export default function WaysToLeave() {
  const navigation = useAppNavigation();
  return (
    <SheetPage title="Manage Account" onBack={navigation.goBack}>
      <ScrollView contentContainerStyle={{ paddingVertical: 12 }}>
        <ListRow
          title="Suspend my account"
          detail="Temporarily deactivate the account"
          onPress={() => navigation.navigate('AccountDelete', { actionType: 'suspend' })}
        />
        <ListRow
          title="Delete my account"
          detail="Delete account and permanently clear all data"
          onPress={() => navigation.navigate('AccountDelete', { actionType: 'delete' })}
        />
      </ScrollView>
    </SheetPage>
  );
}
