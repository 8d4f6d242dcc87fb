import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '../LoadFailure';
import { Spinner } from '../Spinner';
import { useFetched } from '../useFetched';
import type { DayChartProps, DayPoint } from './DayChart';
import type * as AllPlots from './plots';

type Plots = typeof AllPlots;

let plots: Plots | undefined;

/** Fetches the charts; a page that will need them can ask before its data is there. */
export async function fetchCharts(): Promise<Plots> {
  return (plots ??= await import('./plots'));
}

/** A chart whose code is fetched when the first one is drawn, so that no other page carries it. */
function later<Name extends keyof Plots>(name: Name) {
  return function Chart(props: Parameters<Plots[Name]>[0]) {
    const { part: loaded, failed, load } = useFetched(plots, fetchCharts);
    if (!loaded) {
      return (
        <View style={styles.waiting}>
          {failed ? <LoadFailure small text="The chart couldn't be loaded." onRetry={load} /> : <Spinner />}
        </View>
      );
    }
    const Loaded = loaded[name] as ComponentType<typeof props>;
    return <Loaded {...props} />;
  };
}

export const PeriodChart = later('PeriodChart');
export const DayChart = later('DayChart') as <Reading extends DayPoint>(props: DayChartProps<Reading>) => ReactNode;
export type { DayChartProps } from './DayChart';
export type { ChartSeries, PeriodChartProps } from './PeriodChart';

const styles = StyleSheet.create({ waiting: { height: 240, justifyContent: 'center' } });
