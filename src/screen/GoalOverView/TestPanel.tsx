import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import type { Period } from '@/domain/readings/chartAxes';
import { periodText } from '@/domain/readings/periodChoice';
import type { Point } from '@/domain/readings/vitalSeries';
import type { KpiReadingsReply } from '@/services/records';
import { CustomBgmGraph } from './CustomBgmGraph';
import { getGraphData, getSource } from './getGraphData';
import { GoalCards } from './GoalCard';
import { isYearly } from './healthTests';
import type { HealthTest } from './healthTests';
import { ReadingTable } from './ReadingTable';
import { TestChart } from './TestChart';
import { ALL, chartOf } from './testCharts';
import type { GlucoseDay } from './useGlucoseDay';
import type { Readings } from './useFigures';
import type { Subject } from './useSubject';
import { WeightGraphComponent } from './WeightGraphComponent';
import { WeightLinks } from './WeightLinks';

interface TestPanelProps {
  test: HealthTest;
  period: Period;
  date: Date;
  subject: Subject;
  /** Absent until they are loaded. */
  readings: Readings | undefined;
  /** Whether they couldn't be: then nobody knows whether there are any. */
  failed: boolean;
  /** The chosen year, and the laboratory's readings of it. */
  year: number;
  ofYear: KpiReadingsReply | undefined;
  glucose: GlucoseDay;
  /** Which kind of reading is looked at alone, by test. */
  filters: Partial<Record<HealthTest, string>>;
  onFilter: (filters: Partial<Record<HealthTest, string>>) => void;
  /** For those who log food of their own. */
  onLogFood?: () => void;
}

/** The day of a sensor's glucose, with the cards of the readings that have a goal. */
function GlucosePanel({
  readings,
  date,
  subject,
  glucose,
  filters,
  onLogFood,
}: TestPanelProps & { readings: Readings }) {
  const { cards, unit, source } = chartOf({
    test: 'Blood Sugar',
    period: 'DAILY',
    readings,
    filter: filters['Blood Sugar'] ?? ALL,
    weightGoal: undefined,
    usesPounds: subject.usesPounds,
  });
  return (
    <>
      <CustomBgmGraph title={periodText('DAILY', date)} grapharray={glucose.points} onLogFood={onLogFood} />
      {source !== '' && <CustomText desc={`Source: ${source}`} p3 regular textColor={colorSchemes.black} />}
      <GoalCards cards={cards} units={unit} ofDay />
    </>
  );
}

/** The readings of a health test in the chosen period: a chart, a day's curve or a table. */
export function TestPanel(props: TestPanelProps) {
  const { test, period, date, subject, readings, failed, year, ofYear, glucose, filters, onFilter } = props;
  const waiting = <View style={styles.waiting}>{!failed && <Spinner />}</View>;
  if (isYearly(test) && !ofYear && !failed) return waiting;
  if (test === 'HbA1c') return <ReadingTable unit="%" year={year} readings={ofYear?.hbA1cList ?? []} />;
  if (test === 'LDL') return <ReadingTable unit="mg/dL" year={year} readings={ofYear?.ldlList ?? []} />;
  if (!readings) {
    return (
      <>
        {waiting}
        {test === 'Weight' && <WeightLinks subject={subject} />}
      </>
    );
  }
  if (test === 'Blood Sugar' && period === 'DAILY' && glucose.isCurve) {
    return <GlucosePanel {...props} readings={readings} />;
  }
  return (
    <>
      {test === 'Weight' && period === 'DAILY' ? (
        <WeightGraphComponent
          title={periodText('DAILY', date)}
          weightgrapharray={getGraphData(readings, 'WeightData', 'DAILY') as Point<number>[]}
          bodyFatGraphArray={'bodyFatdataDaily' in readings ? readings.bodyFatdataDaily : []}
          source={getSource(readings, 'weight', period)}
          subject={subject}
        />
      ) : (
        <TestChart
          test={test}
          period={period}
          date={date}
          readings={readings}
          subject={subject}
          filter={filters[test]}
          onFilter={(name) => onFilter({ ...filters, [test]: name })}
        />
      )}
      {test === 'Weight' && <WeightLinks subject={subject} />}
    </>
  );
}

const styles = StyleSheet.create({ waiting: { minHeight: 300, justifyContent: 'center' } });
