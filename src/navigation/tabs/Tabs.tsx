import { createNavigatorFactory, TabRouter, useNavigationBuilder } from '@react-navigation/native';
import type {
  DefaultNavigatorOptions,
  EventMapBase,
  ParamListBase,
  TabNavigationState,
} from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { OpenedScreen } from '../OpenedScreen';
import type { TabName } from '@/routes/routeSets';
import { TabBar } from './TabBar';

interface Appearance {
  tabs: readonly TabName[];
  indigo: boolean;
  unreadMessages: number;
}

type TabOptions = Appearance &
  DefaultNavigatorOptions<
    ParamListBase,
    string | undefined,
    TabNavigationState<ParamListBase>,
    object,
    EventMapBase,
    unknown
  >;

/** A tab's screen is built afresh each time its tab is opened. */
function TabPages({ tabs, indigo, unreadMessages, ...options }: TabOptions) {
  const { state, descriptors, navigation, NavigationContent } = useNavigationBuilder(TabRouter, options);
  const route = state.routes[state.index];
  const open = tabs.find((name) => name === route?.name) ?? tabs[0];
  if (!route || !open) return null;
  return (
    <NavigationContent>
      <View key={route.key} style={styles.page}>
        {descriptors[route.key]?.render()}
      </View>
      <TabBar
        tabs={tabs}
        open={open}
        indigo={indigo}
        unreadMessages={unreadMessages}
        onOpen={(name) => navigation.navigate(name)}
      />
    </NavigationContent>
  );
}

const { Navigator, Screen } = createNavigatorFactory(TabPages)();

/** The pages behind the bar at the bottom; the first tab is open at first. */
export function Tabs(appearance: Appearance) {
  return (
    <Navigator {...appearance}>
      {appearance.tabs.map((name) => (
        <Screen key={name} name={name} component={OpenedScreen} />
      ))}
    </Navigator>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
