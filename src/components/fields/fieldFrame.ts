import { StyleSheet } from 'react-native';
import { colorSchemes } from '../theme';

/** The frame that every field of a form stands in, typed or chosen. */
export const fieldFrame = StyleSheet.create({
  field: { alignSelf: 'stretch' },
  box: {
    marginVertical: 6,
    minHeight: 52,
    borderWidth: 1.5,
    borderRadius: 14,
    borderColor: colorSchemes.inputBorderColor,
    paddingHorizontal: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    backgroundColor: colorSchemes.white,
  },
});
