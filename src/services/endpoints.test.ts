import { EndpointTable } from './endpoints';

jest.mock('@/platform/settings', () => ({
  settings: {
    apiBaseUrl: 'https://api.example',
    appointmentServerBaseUrl: 'https://clinic.example',
    dishMeasurementBaseUrl: 'https://files.example',
    paymentKeyId: 'key',
    diabeticPlanAccount: 'd@x.example',
    nonDiabeticPlanAccount: 'n@x.example',
  },
}));

test('every address moves with its server', () => {
  const entries = Object.values(EndpointTable);
  const under = (server: string) => entries.filter((entry) => entry.startsWith(`https://${server}/`)).length;
  expect([entries.length, under('api.example'), under('clinic.example'), under('files.example')]).toEqual([
    189, 181, 5, 1,
  ]);
});

test('slashes that make two addresses differ are kept', () => {
  expect(EndpointTable.SUBSCRIPTIONADDTOCART).toBe(`${EndpointTable.ASSESSMENTADDTOCART}/`);
  expect(EndpointTable.GETMEALPLANBYSTATUS).toContain('/diet_v2//get');
  expect(EndpointTable.GETREGISTERFORMCOACHLIST).toContain('/microservice_v3//challenge');
});
