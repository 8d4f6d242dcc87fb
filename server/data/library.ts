import type { FaqItem, MeditationItem } from '@/services/records';
import { films, healthTalks } from './films';
import { tracks } from './tracks';

const answer = (question: string, text: string): FaqItem => ({ faq: { question, answer: text } });

const voices = ['Leela Iyer', 'Kabir Menon', 'Anita Rao', 'Samuel Dutta'];

const minutes = (seconds: number) => `${String(Math.floor(seconds / 60)).padStart(2, '0')}:${String(seconds % 60).padStart(2, '0')}`;

/** A meditation, and the same one by other voices and in other lengths. */
function meditation(name: string, type: string, description: string): MeditationItem {
  const slug = name.toLowerCase().replace(/ /g, '-');
  const lasts = (track: string) => tracks[track]?.seconds ?? 0;
  const seconds = lasts(slug);
  const others = Object.keys(tracks).filter((track) => track !== slug).slice(0, 4);
  return {
    name,
    type,
    meditation: {
      name,
      description,
      oratorName: voices[name.length % voices.length],
      track: { url: `/content/tracks/${slug}.wav`, oratorName: voices[name.length % voices.length], runningTime: 0, totalTime: seconds, maxSlider: seconds },
    },
    content: [slug, ...others].map((track, place) => ({
      track: { id: `${slug}-${place}`, url: `/content/tracks/${track}.wav`, oratorName: voices[place % voices.length], time: minutes(lasts(track)), descreption: description },
    })),
  };
}

/** The libraries of films, sounds and answers. */
export const libraries: Record<string, object[]> = {
  FITNESS: films,
  HEALTH_TV: healthTalks,
  MEDITATION: [
    meditation('Grounding Technique', 'Breathing exercises', 'Name five things that you see, four that you feel, three that you hear. Feel how the floor carries you, and let every breath out take a little longer than the one before.'),
    meditation('Midnight Panic', 'Sleep', 'You are awake in the dark and your heart beats fast. Nothing has to be solved now. Lie still, follow the voice, and let the thoughts pass like cars in a far street.'),
    meditation('Monday Meditation', 'Work life', 'Half a minute before the week begins: sit up, drop your shoulders, and choose one thing that matters today.'),
    meditation('Gratitude Meditation', 'Body scan', 'Think of one person, one meal and one moment of this day that were good. Stay with each of them for a few breaths.'),
    meditation('Affirmation Meditation', 'Stress _ anxiety', 'Say after the voice, aloud or in your mind: I take care of myself. I can do one thing at a time. I am allowed to rest.'),
    meditation('Self Acceptance Meditation', 'Pandemic', 'A reading that was too high is a number, not a verdict. Sit comfortably, lay a hand on your heart, and speak to yourself as you would to a friend.'),
  ],
  FAQ: [
    answer('How often should I exercise?', 'On most days, half an hour of brisk walking or something like it, and twice a week exercises for your muscles. Your plan says what suits you.'),
    answer('May I exercise when my glucose is high?', 'Above 250 mg/dl, wait and ask your care team, above all if you feel unwell. A short walk is fine for most people below that.'),
    answer('What if my glucose drops while I exercise?', 'Stop and take something sweet at once, such as half a glass of juice. Measure after 15 minutes. Tell your coach about it.'),
    answer('When should I not do yoga?', 'With fever, with chest pain, and soon after an operation. Each film names the problems with which its pose is better left out.'),
    answer('Do I need any equipment?', 'A chair, a wall and a mat or a folded blanket are enough.'),
    answer('Who sees what I have done?', 'You and the coaches of your care team.'),
  ],
};
