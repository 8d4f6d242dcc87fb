import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { wantsLessMotion } from '@/components/lessMotion';
import { colorSchemes } from '@/components/theme';
import { OpenedScreen } from '../OpenedScreen';
import { withoutBackGesture } from '@/routes/routeSets';

const { Navigator, Screen } = createNativeStackNavigator();

/** Asked for anew with each page. */
const options = () =>
  ({
    headerShown: false,
    animation: wantsLessMotion() ? 'none' : 'slide_from_left',
    contentStyle: { backgroundColor: colorSchemes.white },
  }) as const;

/** Screens on top of each other, drawn and moved by the phone itself. */
export function Stack({ routes }: { routes: readonly string[] }) {
  return (
    <Navigator screenOptions={options}>
      {routes.map((name) => (
        <Screen
          key={name}
          name={name}
          component={OpenedScreen}
          options={{ gestureEnabled: !withoutBackGesture.has(name) }}
        />
      ))}
    </Navigator>
  );
}
