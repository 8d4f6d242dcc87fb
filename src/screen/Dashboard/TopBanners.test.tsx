/*
 * Renders the cards from the top of the dashboard and checks by role and label which of them each
 * kind of participant gets. The cards read the profile and the dashboard details from the store,
 * so a test dispatches both before it shows anything.
 */
import { screen } from '@testing-library/react-native';
import { currentNotices } from '@/services/notices';
import { store } from '@/store';
import { addProfileDetails, setDashboardDetailData } from '@/store/actions';
import { press, showScreen } from '../../../tests/showScreen';
import { AssessmentTiles, EmployerBanner, SubscriptionNotice } from './TopBanners';

const employer = { coBranding: true, storeUrl: 'https://employer.example', bannerImage: 'banner.png' };

// A row holds a title, extra profile fields, extra dashboard details and the expected button
// labels in drawing order. The sugar programme loses the two tiles but keeps the subscription; an
// assigned cycle plan removes all three buttons.
test.each<[string, object, object, string[]]>([
  ['Everybody', {}, {}, ['Health Assessments', 'Heart Health Score', 'Subscribe Now']],
  [
    'People of an employer',
    { corporateDomain: employer },
    {},
    ['Health Assessments', 'Heart Health Score', 'Subscribe Now'],
  ],
  ['People of the sugar programme', { partnerShortCode: 'BELVANSUGAR' }, {}, ['Subscribe Now']],
  ['People on the cycle programme', {}, { pcosResponse: { isPlanAssigned: true } }, []],
])('%s: the cards that are for them, and no others', async (_, profile, details, buttons) => {
  store.dispatch(addProfileDetails({ id: 'asha', ...profile }));
  store.dispatch(setDashboardDetailData({ subscription: { displayMessage: 'Your plan ends soon.' }, ...details }));
  await showScreen(() => (
    <>
      <EmployerBanner />
      <AssessmentTiles />
      <SubscriptionNotice />
    </>
  ));
  // The full list is compared, so an extra button fails the test just as a missing one does.
  expect(screen.queryAllByRole('button').map(({ props }) => props.accessibilityLabel as string)).toEqual(buttons);
  // The employer's banner has the role of a link, so the button list can't show it and it is
  // counted apart.
  expect(screen.queryAllByRole('link')).toHaveLength('corporateDomain' in profile ? 1 : 0);
});

test("a clinic's participant whose payment is being checked is told so, and sent to no shop", async () => {
  store.dispatch(addProfileDetails({ id: 'asha', partnerShortCode: 'POMU' }));
  store.dispatch(setDashboardDetailData({ subscription: { displayMessage: 'Your plan ends soon.' } }));
  const { navigate } = await showScreen(SubscriptionNotice);
  await press('Subscribe Now');
  // toMatchObject also compares an array's length, so exactly one notice must have been raised.
  expect(currentNotices()).toMatchObject([{ text: expect.stringContaining('payment is being verified') }]);
  expect(navigate).not.toHaveBeenCalled();
});
