/*
 * Builds the home page data in two variants from one source. `fullDashboard` assembles every card
 * afresh for the given `now` and asks `communityEvents` for the dates, while `newcomersDashboard`
 * calls it and keeps just the parts that suit a beginner. The price of the glucose meter is the
 * one value that comes from the offers.
 */
import { addDays } from 'date-fns/addDays';
import { setHours } from 'date-fns/setHours';
import { startOfHour } from 'date-fns/startOfHour';
import type { CommunityEvent, DashboardDetails } from '@/services/records';
import { deviceOf } from './offers';

/**
 * Looked up once, when the module loads, and then shared by all dashboards. If no such device is
 * found, `price` and `originalPrice` below become undefined and the card still appears.
 */
const meter = deviceOf('glucometer');

/**
 * Dates count from `now`, and the smallest offset is one day, so both events lie ahead of the
 * moment at which the list is built. A new event needs an offset of at least 1 to keep that true
 * at any hour.
 */
export function communityEvents(now: Date): CommunityEvent[] {
  const event = (days: number, hour: number, name: string, description: string, picture: string) => {
    // `setHours` keeps the minutes, so `startOfHour` has to clear them: at 14:25 on 10 May, an
    // offset of 1 and hour 18 first give 18:25 on 11 May, then 18:00. The hour is in the time zone
    // of the process, and `toISOString` then writes it in UTC.
    const start = startOfHour(setHours(addDays(now, days), hour)).toISOString();
    // `date` and `time` hold the same full timestamp. `picture` names the image file and also ends
    // the link, so it must match a picture's file name.
    return { name, date: start, time: start, description, bannerImage: `/content/pictures/${picture}.jpg`, link: `https://meet.tavo.example/${picture}` };
  };
  return [
    event(1, 18, 'Cooking with millets', 'A nutritionist cooks two dinners that keep your glucose steady.', 'millets'),
    event(3, 7, 'Walk and talk', 'Twenty minutes of brisk walking, together and at your own pace.', 'walk'),
  ];
}

/** The home page of somebody whose plan has just begun. */
export function newcomersDashboard(now: Date): DashboardDetails {
  // Picks parts by name instead of spreading the whole, so a card added to `fullDashboard` stays
  // off the newcomer's page until it is listed here too. That is how the weight challenge is left
  // out.
  const { products, events, healthTVContent } = fullDashboard(now);
  return {
    products,
    events,
    healthTVContent,
    pcosResponse: { isPlanAssigned: false, isOnboarded: false },
    nfcDetail: { isTolVixPlanActive: false, participantDeviceInfo: null },
    connectNow: [
      { type: 'chat', chat: { receiver_id: 'coach-meera', role: 'Navigator' }, communicationTypes: ['CHAT', 'APPOINTMENT'] },
    ],
  };
}

/** The cards that a participant's home page can show together, each kind once. */
export function fullDashboard(now: Date): DashboardDetails {
  return {
    products: [
      {
        type: 'banner',
        bannerImage: '/content/pictures/afterMeals.jpg',
        heading1: 'Ten minutes after every meal',
        bannerObj: { type: 'link', redirectURL: '/site/heart-health-score', name: 'Walk after meals' },
      },
      {
        type: 'banner',
        bannerImage: '/content/pictures/getGoing.jpg',
        heading1: 'Three minutes to get going',
        bannerObj: {
          type: 'video',
          redirectURL: '/content/films/march.mp4',
          name: 'Three minutes to get going',
          instructions: [
            'Stand upright and look ahead.',
            'Lift one knee to the height of your hip, then the other.',
            'Let your arms swing along.',
            'Go on for three minutes, at a pace at which you can still talk.',
          ],
        },
      },
      {
        type: 'banner',
        bannerImage: '/content/pictures/question.jpg',
        heading1: 'Question of the week',
        bannerObj: {
          type: 'question',
          id: 'quiz-fibre',
          name: 'Question of the week',
          bannerUrl: '/content/pictures/quiz.jpg',
          instructions: ['There is no wrong answer. Your health coach reads it and writes back.'],
          question: 'Which of your meals had the most fibre today?',
          inputSuggestion: 'Lunch: ',
        },
      },
      {
        type: 'product',
        id: 'glucometer',
        bannerImage: null,
        images: ['/content/pictures/meter.jpg'],
        heading1: 'Glucose meter with 50 strips',
        heading2: 'Readings arrive by themselves. Price without taxes and delivery',
        price: meter?.price,
        originalPrice: meter?.originalPrice,
        productButton: 'Buy now',
      },
    ],
    weightChallengeResponse: {
      bannerUrl: '/content/pictures/weight.jpg',
      topText: 'Well done!',
      subText: 'Since your plan began you have lost',
    },
    showBannerForKZT: false,
    pcosResponse: { isPlanAssigned: false, isOnboarded: false },
    nfcDetail: { isTolVixPlanActive: true, participantDeviceInfo: null },
    connectNow: [
      { type: 'chat', chat: { receiver_id: 'coach-meera', role: 'Navigator' }, communicationTypes: ['CHAT', 'APPOINTMENT'] },
    ],
    events: communityEvents(now),
    healthTVContent: {
      fitness: { name: 'Why sleep changes your glucose', thumbnail: '/content/pictures/sleep.jpg', domainClass: 'HEALTH_TV' },
    },
  };
}
