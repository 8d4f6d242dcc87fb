import { exitApp, platformKind } from '@/platform/device';
import { SOON } from '@/services/ask';
import { showAlert } from '@/services/notices';
import { getHealthCampAssessmentObj } from '@/services/requests/assessments';
import { countUnsent } from '@/services/threads';
import { persistor, store } from '.';
import { signOutAction } from './actions/signOutAction';

interface SignOutSteps {
  /** Whatever still waits to be sent. */
  atOnce?: boolean;
  /** Closes the app afterwards, on Android, where people expect it. */
  leaveApp?: boolean;
}

/** Hands in the answers of assessments that were left halfway, to go on from on any phone. False without a reply. */
async function handInBegun(): Promise<boolean> {
  const { auth, begunAssessments } = store.getState();
  const sent = Object.entries(begunAssessments.answers).map(([assessmentId, answers = []]) =>
    getHealthCampAssessmentObj({ email: auth.user.email ?? '', assessmentId, questions: [...answers] }, SOON),
  );
  return (await Promise.all(sent)).every(({ status }) => status !== undefined);
}

/** What only this phone has, and how it is spoken of. */
async function findUnsent(): Promise<[what: string, pronoun: string] | undefined> {
  const [handedIn, messages] = await Promise.all([handInBegun(), countUnsent()]);
  if (messages === 1) return ['A chat message has not been sent yet.', 'it is'];
  if (messages > 1) return [`${messages} chat messages have not been sent yet.`, 'they are'];
  return handedIn ? undefined : ['Your answers have not been sent yet.', 'they are'];
}

/**
 * Signs out. Nothing of the person stays on the phone, and the choice of a place shows next. What still
 * waits can't be sent later, when the next person may use this phone: it is asked first.
 */
export async function signOut({ atOnce = false, leaveApp = false }: SignOutSteps = {}): Promise<void> {
  const unsent = atOnce ? undefined : await findUnsent();
  if (unsent) {
    const [what, pronoun] = unsent;
    return showAlert(what, `If you log out now, ${pronoun} lost.`, [
      { text: 'Stay', role: 'cancel' },
      { text: 'Logout', role: 'destructive', onPress: () => void signOut({ atOnce: true, leaveApp }) },
    ]);
  }
  await store.dispatch(signOutAction);
  // The app may be gone at once, so what it remembers has to be written before.
  await persistor.flush();
  if (leaveApp && platformKind() === 'android') exitApp();
}
