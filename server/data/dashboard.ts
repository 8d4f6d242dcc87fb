import { addDays, addMinutes, format, setHours, startOfHour } from 'date-fns';
import type { DashboardDetails } from '@/services/records';

/** The cards that a participant's home page shows, each kind once. */
export function fullDashboard(now: Date): DashboardDetails {
  const soon = addMinutes(now, 20);
  const evening = startOfHour(setHours(addDays(now, 1), 18));
  return {
    products: [
      {
        type: 'banner',
        bannerImage: '/content/pictures/walk.svg',
        heading1: 'Ten minutes after every meal',
        bannerObj: { type: 'link', redirectURL: '/site/heart-health-score', name: 'Walk after meals' },
      },
      {
        type: 'banner',
        bannerImage: '/content/pictures/quiz.svg',
        heading1: 'Question of the week',
        bannerObj: {
          type: 'question',
          id: 'quiz-fibre',
          name: 'Question of the week',
          bannerUrl: '/content/pictures/quiz.svg',
          data: { question: 'Which of your meals had the most fibre today?', inputSuggestion: 'Type your answer' },
        },
      },
      {
        type: 'product',
        id: 'glucometer',
        images: ['/content/pictures/meter.svg'],
        heading1: 'Glucose meter with 50 strips',
        heading2: 'Readings arrive in the app by themselves',
        price: 1299,
        originalPrice: 1799,
        productButton: 'Buy now',
      },
      {
        type: 'STEPS',
        id: 'steps-january',
        title: 'January steps',
        bannerImage: '/content/pictures/steps.svg',
        heading1: 'January steps challenge',
        heading2: '8,000 steps a day, together',
        productButton: 'NOT_STARTED',
        challengeStartDate: addDays(now, 9).toISOString(),
        challengeEndDate: addDays(now, 39).toISOString(),
        button: { primaryButton: { text: 'Details', actionType: 'DETAILS' }, secondaryButton: { text: 'Leaderboard', actionType: 'LEADERBOARD' } },
      },
    ],
    weightChallengeResponse: {
      bannerUrl: '/content/pictures/weight.svg',
      topText: 'Well done!',
      subText: 'Since your plan began you have lost',
      bottomText: '6.2 kg',
    },
    showBannerForKZT: false,
    subscription: { displayMessage: 'Your plan ends in 12 days. Renew it to keep your coaches.' },
    pcosResponse: { isPlanAssigned: false, isOnboarded: false },
    nfcDetail: { isTolVixPlanActive: false, participantDeviceInfo: null },
    connectNow: [
      {
        type: 'session',
        specialization: 'Health Coach',
        day: format(soon, 'EEEE'),
        slotData: {
          bookieImage: '/content/pictures/meera.svg',
          bookieName: 'Meera Krishnan',
          startTime: soon.toISOString(),
          endTime: addMinutes(soon, 30).toISOString(),
          meetLink: 'https://meet.tavo.example/asha-meera',
        },
      },
      { type: 'newMessage', chat: { receiver_id: 'coach-arjun' } },
      { type: 'chat', chat: { receiver_id: 'coach-meera', role: 'Navigator' }, communicationTypes: ['CHAT', 'APPOINTMENT'] },
    ],
    events: [
      {
        name: 'Cooking with millets',
        date: evening.toISOString(),
        time: evening.toISOString(),
        description: 'A nutritionist cooks two dinners that keep your glucose steady.',
        bannerImage: '/content/pictures/millets.svg',
        link: 'https://meet.tavo.example/millets',
      },
    ],
    healthTVContent: {
      fitness: { name: 'Why sleep changes your glucose', thumbnail: '/content/pictures/sleep.svg', domainClass: 'Diabetes' },
    },
  };
}
