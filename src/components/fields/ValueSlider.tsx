import type Slider from '@react-native-community/slider';
import type { SliderProps } from '@react-native-community/slider';
import { View } from 'react-native';
import { useFetched } from '../useFetched';

let library: typeof Slider | undefined;
const fetchLibrary = async () => (library ??= (await import('@react-native-community/slider')).default);

/**
 * A knob that is dragged along a line. In a browser its library brings every control of the framework
 * along, so it is fetched when the first one shows; until then, or without a connection, its place stays empty.
 */
export function ValueSlider(props: SliderProps) {
  const { part: Loaded } = useFetched(library, fetchLibrary);
  // A phone's slider tells its value by itself.
  const value = {
    'aria-valuemin': props.minimumValue,
    'aria-valuemax': props.maximumValue,
    'aria-valuenow': props.value,
  };
  return Loaded ? <Loaded {...value} {...props} /> : <View style={props.style} />;
}
