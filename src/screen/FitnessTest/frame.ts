import { StyleSheet } from 'react-native';
import { colorSchemes } from '@/components/theme';

/** The pages of the fitness tests: what they show stands in the middle, in white on blue. */
export const frame = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.appThemeblue },
  content: {
    width: '88%',
    flexGrow: 1,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    paddingVertical: 8,
  },
});
