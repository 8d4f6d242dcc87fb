import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { OpenScreenContext } from '@/routes';
import type { AppNavigation } from '@/routes';
import type { AnyProgress } from '@/services/records';
import { store } from '@/store';
import AssessmentMenu from './AssessmentMenu';
import { SuccessScreen } from './ScaleResult';
import { IdrsSummaryRoute, NonIdrsSummaryRoute } from './summaryRoutes';

const navigation = {
  navigate: jest.fn(),
  resetTo: jest.fn(),
  isFocused: () => true,
  addListener: () => () => undefined,
} as unknown as jest.Mocked<AppNavigation>;

/** What the server says to everything. */
let reply: () => Response;
beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => reply());
});

async function open(Screen: ComponentType, parameters = {}) {
  render(
    <Provider store={store}>
      <OpenScreenContext value={{ navigation, parameters }}>
        <Screen />
      </OpenScreenContext>
    </Provider>,
  );
  await act(async () => undefined);
}

const shown = (...texts: string[]) => texts.filter((text) => screen.queryByText(text) !== null);
const labels = ['Connect', 'Learn', 'Confidence', 'Medication', ' Medication Stopped', 'Back to Dashboard'];

test.each<[string, AnyProgress, string[]]>([
  ['a doctor first', { endCode: 'END5', recommendationMessage: 'x' }, ['Connect', 'Back to Dashboard']],
  ['no target', { endCode: 'end4', targetRangeResponse: null }, ['Back to Dashboard']],
  [
    'no test',
    { endCode: 'end4', confidenceLevel: null, targetRangeResponse: { graphType: 4 } },
    ['Learn', 'Back to Dashboard'],
  ],
  [
    'no medicine',
    { endCode: 'end4', confidenceLevel: 'Low', targetRangeResponse: { graphType: 3, medicationStopped: true } },
    ['Learn', 'Confidence', ' Medication Stopped', 'Back to Dashboard'],
  ],
  ['no end code', {}, ['Back to Dashboard']],
])('known diabetes, %s', async (_, summary, controls) => {
  await open(NonIdrsSummaryRoute, { summary });
  expect(shown(...labels)).toEqual(controls);
});

test.each<[string, string, boolean, string | undefined]>([
  ['High', 'a plan', true, 'ChoosePlan'],
  ['Medium', 'a plan', true, undefined],
  ['Medium', 'none', false, 'Step1Completed'],
  ['moderate', 'none', false, 'ChoosePlan'],
])('a risk that is %s leads somebody with %s on', async (idrsRiskLevel, _, hasPlan, route) => {
  reply = () => new Response(JSON.stringify({ id: 'x', lifePlanRequests: hasPlan ? {} : null }));
  await open(IdrsSummaryRoute, { summary: { idrsRiskLevel, endCode: 'end2' } });
  const button = screen.queryByRole('button', { name: 'Know how' });
  if (button) fireEvent.press(button);
  expect(navigation.navigate.mock.calls[0]?.[0]).toBe(route);
});

test('an attempt without a result has no band', async () => {
  await open(SuccessScreen, {
    assessmentData: { nextQuestionType: 'work2', categoryResult: [{ category: 'finance' }] },
  });
  expect(shown('Overall stress level', 'Finance Stress')).toEqual(['Finance Stress']);
});

test('the plain menu opens each kind, and no report', async () => {
  await open(AssessmentMenu);
  for (const name of [
    'Nutrition Inventory',
    'Stress and Wellness',
    'Fitness Test',
    'Download Holistic Health Report',
  ]) {
    fireEvent.press(screen.getByRole('button', { name }));
  }
  expect(navigation.navigate.mock.calls).toEqual([
    ['NutritionAssessmentScreen'],
    ['StressAssessmentScreen'],
    ['AssessmentsList'],
  ]);
});
