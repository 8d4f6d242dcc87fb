import { people } from './harness';
import { photographAll, press } from './photographAll';
import type { Way } from './photographAll';

const chats: Way = (page) => page.getByRole('tab', { name: /^Chat/ }).click();
const thread: Way = async (page) => {
  await chats(page);
  await press(/^Meera Krishnan/)(page);
};

photographAll({
  chats: { mobile: people.asha, way: chats },
  'chats-coach': { mobile: people.coach, way: chats },
  'chats-menu': {
    mobile: people.coach,
    way: async (page) => {
      await chats(page);
      await press('Choose which chats are shown')(page);
    },
  },
  'chats-indigo': { mobile: '9000000202', way: chats },
  thread: { mobile: people.asha, way: thread },
  'thread-empty': { mobile: '9000000205', way: thread },
  'thread-attach': {
    mobile: people.asha,
    way: async (page) => {
      await thread(page);
      await press('Attach a file')(page);
    },
  },
  'thread-recording': {
    mobile: people.asha,
    way: async (page) => {
      await thread(page);
      await press('Record a voice message')(page);
    },
  },
  'thread-document': {
    mobile: people.asha,
    way: async (page) => {
      await thread(page);
      await page.mouse.move(180, 300);
      await page.mouse.wheel(0, -1100);
      await press('Diet plan.pdf')(page);
    },
  },
});
