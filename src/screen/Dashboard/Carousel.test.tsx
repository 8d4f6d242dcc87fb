/*
 * Puts single cards in the store, presses them and checks where they lead. The helper open draws a
 * fresh carousel for each card and returns the navigation mock, so one test can try several cards
 * in turn. Links, quizzes and chats don't navigate and are seen through their own mocks.
 */
import { screen } from '@testing-library/react-native';
import { openWebPage } from '@/platform/addresses';
import type { DashboardProduct } from '@/services/records';
import { store } from '@/store';
import { setDashboardDetailData } from '@/store/actions';
import { press, showScreen } from '../../../tests/showScreen';
import { Carousel } from './Carousel';

// The carousel reaches this function by way of openPageOutside; the mock keeps a web page from
// really opening and records its address.
jest.mock('@/platform/addresses', () => ({ openWebPage: jest.fn() }));

const onChat = jest.fn();
const onQuiz = jest.fn();

/**
 * The given fields come last and override the defaults, so a case can take the picture away with a
 * null bannerImage.
 */
const open = async (product: object) => {
  const card = { heading1: 'Card', bannerImage: 'https://tavo.example/card.svg', ...product } as DashboardProduct;
  store.dispatch(setDashboardDetailData({ products: [card] }));
  const { navigate } = await showScreen(() => <Carousel onChat={onChat} onQuiz={onQuiz} />);
  // The pattern fits any name that isn't empty, as the cards' names differ. It relies on there
  // being one button to press.
  await press(/./);
  // Without this, a second call in the same test would find the earlier card's button as well.
  screen.unmount();
  return navigate;
};

// Blanks matter by kind. " Banner " is trimmed and plays its film, while " product " keeps its
// blanks, isn't taken for a product and opens as a challenge. A card with no kind ends there too,
// and its null button text leads to the detail page.
test.each<[string, object, string, object]>([
  ['a product', { type: 'Product', id: 'meter' }, 'DeviceDetail', { productId: 'meter' }],
  ['a drawn product', { type: 'product', id: 'meter', bannerImage: null }, 'DeviceDetail', { productId: 'meter' }],
  ['a sensor plan', { type: 'CGMPlan' }, 'ChoosePlan', { iconType: 'navigate-before', planType: 'cgmplan' }],
  [
    'a film',
    { type: ' Banner ', bannerObj: { type: 'VIDEO', redirectURL: 'https://tavo.example/film', instructions: ['Sit'] } },
    'VideoPlayer',
    { videoUrl: 'https://tavo.example/film', videoInstructions: ['Sit'] },
  ],
  ['a product with blanks', { type: ' product ', id: 'walk' }, 'ChallengeDetail', { challengeId: 'walk' }],
  [
    'a card without a kind',
    { type: null, id: 'walk', productButton: null },
    'ChallengeDetail',
    { challengeId: 'walk' },
  ],
])('%s opens its page', async (_, product, route, parameters) => {
  // Just the named parameters are compared, since challenge pages also get a type and a chat
  // handler.
  expect(await open(product)).toHaveBeenCalledWith(route, expect.objectContaining(parameters));
});

test('other cards open an address, the question of the week or the chat', async () => {
  await open({ type: 'link', redirectUrl: 'https://tavo.example/offer' });
  expect(openWebPage).toHaveBeenCalledWith('https://tavo.example/offer');
  await open({ type: 'banner', bannerObj: { type: 'Question', id: 'fibre' } });
  expect(onQuiz).toHaveBeenCalledWith(expect.objectContaining({ id: 'fibre' }));
  // This banner has no address or quiz; its inner type alone sends the reader to the chat.
  await open({ type: 'banner', bannerObj: { type: 'independence' } });
  expect(onChat).toHaveBeenCalledTimes(1);
});

test('a challenge with texts is opened by its buttons alone', async () => {
  // With no primary button given, "Leaderboard" is the one action that the card offers.
  const button = { secondaryButton: { text: 'Leaderboard', actionType: 'LEADERBOARD' } };
  const challenge = { type: 'STEP', id: 'walk', title: 'Walk', heading1: 'Walk', heading2: 'A month long', button };
  store.dispatch(setDashboardDetailData({ products: [challenge] }));
  const { navigate } = await showScreen(() => <Carousel onChat={onChat} onQuiz={onQuiz} />);
  // getByRole fails on more than one match, so this also proves that the card's picture isn't a
  // button of its own.
  expect(screen.getByRole('button')).toBeEnabled();
  await press('Leaderboard');
  expect(navigate).toHaveBeenCalledWith('ChallengeLeaderBoard', expect.objectContaining({ challengeId: 'walk' }));
});
