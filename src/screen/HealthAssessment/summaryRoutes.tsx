import { ScrollView, StyleSheet } from 'react-native';
import { colorSchemes } from '@/components/theme';
import { useRouteParameters } from '@/routes';
import IdrsSummary from './IdrsSummary';
import LoadingScreen from './LoadingScreen';
import NonIdrsSummary from './NonIdrsSummary';

/** The results of the risk questionnaire as pages of their own. */
export function IdrsSummaryRoute() {
  const { summary = {}, ...rest } = useRouteParameters('IdrsSummary');
  return (
    <ScrollView style={styles.page}>
      <IdrsSummary summary={summary} {...rest} />
    </ScrollView>
  );
}

export function NonIdrsSummaryRoute() {
  const { summary = {}, ...rest } = useRouteParameters('NonIdrsSummary');
  return (
    <ScrollView style={styles.page}>
      <NonIdrsSummary summary={summary} {...rest} />
    </ScrollView>
  );
}

export const LoadingRoute = () => <LoadingScreen {...useRouteParameters('LoadingScreen')} />;

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colorSchemes.appThemeblue } });
