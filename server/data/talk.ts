/*
 * Fills the threads with demo conversations dated back from a given moment. demoTalk clears the
 * threads first, then calls fill once for each pair of people; fill turns every line into a
 * message and adds it under a key made from its time. A thread is named after the participant and
 * then the coach.
 */
import { subDays } from 'date-fns/subDays';
import type { ChatMessage } from '@/services/records';
import { chatMessage, messageKey } from '../chatMessages';
import type { Threads } from '../threads';
import { experts } from './careTeam';

/**
 * A plain text becomes the body of a message, while an object, as `file` makes it, is passed on as
 * it is.
 */
type Line = [daysAgo: number, clock: string, writer: string, message: ChatMessage | string];

/**
 * The name goes in unchanged, so it has to be encoded already, as in 'Diet%20plan.pdf'.
 */
const address = (name: string) => `/content/talk/2026-06-01T08:00:00.000Z_${name}`;
const file = (message_type: string, name: string, more: ChatMessage = {}): ChatMessage => ({
  message_type,
  media_asset_url: address(name),
  ...more,
});

const [asha, kiran, meera, arjun] = ['participant-asha', 'participant-kiran', 'coach-meera', 'coach-arjun'];
const participants: Partial<Record<string, string>> = { [asha]: 'Asha', [kiran]: 'Kiran' };

/**
 * Runs from oldest to newest, because a reply refers to the line before it.
 */
const withMeera: Line[] = [
  [3, '09:12', meera, 'Good morning, Asha! How did your first walk after dinner feel?'],
  [3, '09:40', asha, 'Better than I thought. My neighbour came along.'],
  [3, '09:41', asha, file('img', 'walk.jpg')],
  [3, '18:05', meera, file('pdf', 'Diet%20plan.pdf')],
  [3, '18:06', meera, 'This is the plan for the coming week. Ask me whatever is unclear.'],
  [2, '13:20', asha, file('img', 'lunch.jpg')],
  [2, '13:21', asha, 'Is this much rice fine?'],
  [2, '14:02', meera, 'Half of it, and double the dal. It keeps your glucose steady through the afternoon.'],
  [2, '14:10', meera, file('video', 'walking.mp4', { thumbnail: address('walk.jpg') })],
  [1, '08:15', asha, file('audio', 'audiofile.wav', { media_asset_id: 'asha@tavo.example_1', recordTime: '00:30:00' })],
  [1, '08:30', meera, file('audio', 'audiofile.wav', { media_asset_id: 'meera@tavo.example_2' })],
  [1, '08:32', meera, 'You can read more at www.tavo.example/site/walks, or #openyoursubscription to see your plan.'],
];

// Today's are written as the day begins, so that none comes from a time ahead.
const withArjun: Line[] = [[0, '00:00', arjun, 'Hello Asha, I have looked at your food log. Shall we talk about breakfast?']];

const ofKiran: Line[] = [[0, '00:00', kiran, 'Hello Meera, when do I get my life plan?']];

function fill(threads: Threads, thread: string, lines: Line[], now: Date) {
  const keys: string[] = [];
  for (const [daysAgo, clock, writer, said] of lines) {
    const day = subDays(now, daysAgo);
    const [hours = 0, minutes = 0] = clock.split(':').map(Number);
    // '09:12' becomes 9 and 12 on the server's own clock; seconds are cleared so that the time is
    // exact.
    day.setHours(hours, minutes, 0, 0);
    // Two lines of a thread in the same minute would pass the same arguments here, so each line
    // has a minute of its own.
    const key = messageKey(day.getTime(), 'DemoMessage0');
    const expert = experts.find(({ id }) => id === writer);
    // A writer who is not among the experts gets a name from `participants` and no picture.
    const who = { id: writer, name: expert?.name ?? participants[writer], picture: expert?.picture };
    const message = chatMessage(thread, who, day, typeof said === 'string' ? { body: said } : said);
    // Meera's advice answers the question before it.
    if (message.body?.startsWith('Half of it')) message.repliedTo = keys.at(-1);
    // The round trip through JSON drops fields that are undefined and stores a separate copy.
    threads.add(thread, key, JSON.parse(JSON.stringify(message)), day.getTime());
    // Comes after the reply is set, so that the last key there is still that of the line before.
    keys.push(key);
  }
}

/** What the demo people have written to each other. */
export function demoTalk(threads: Threads, now: Date) {
  threads.clear();
  fill(threads, `${asha}-${meera}`, withMeera, now);
  fill(threads, `${asha}-${arjun}`, withArjun, now);
  fill(threads, `${kiran}-${meera}`, ofKiran, now);
}
