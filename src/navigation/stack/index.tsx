import { createNavigatorFactory, StackRouter, useNavigationBuilder } from '@react-navigation/native';
import type {
  DefaultNavigatorOptions,
  EventMapBase,
  ParamListBase,
  StackNavigationState,
} from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { ViewStyle } from 'react-native';
import { LEAST_HEIGHT } from '@/components/appWindow';
import { SafeAreaInsetsContext } from '@/components/insets';
import { colorSchemes } from '@/components/theme';
import { tallRoutes } from '@/routes/routeSets';
import { OpenedScreen } from '../OpenedScreen';

type LayerOptions = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  StackNavigationState<ParamListBase>,
  object,
  EventMapBase,
  unknown
>;

/** Nothing of the browser's lies over its page. */
const noBars = { top: 0, right: 0, bottom: 0, left: 0 };

function Layers(options: LayerOptions) {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, options);
  const isTall = tallRoutes.has(state.routes[state.index]?.name ?? '');
  return (
    <NavigationContent>
      <SafeAreaInsetsContext value={noBars}>
        <View style={[styles.frame, isTall && styles.scrolls]}>
          {state.routes.map((route, place) => (
            <View
              key={route.key}
              aria-hidden={place < state.index}
              style={[styles.layer, place < state.index ? styles.covered : isTall && styles.tall]}
            >
              {descriptors[route.key]?.render()}
            </View>
          ))}
        </View>
      </SafeAreaInsetsContext>
    </NavigationContent>
  );
}

const { Navigator, Screen } = createNavigatorFactory(Layers)();

/** Screens on top of each other, the newest in front. */
export function Stack({ routes }: { routes: readonly string[] }) {
  return (
    <Navigator>
      {routes.map((name) => (
        <Screen key={name} name={name} component={OpenedScreen} />
      ))}
    </Navigator>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  scrolls: { overflowY: 'auto' } as ViewStyle,
  layer: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: colorSchemes.white },
  tall: { minHeight: LEAST_HEIGHT },
  /** Hidden beneath the next screen. */
  covered: { visibility: 'hidden', pointerEvents: 'none' } as ViewStyle,
});
