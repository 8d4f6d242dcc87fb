import { useContext, useEffect, useRef } from 'react';
import { useAppNavigation } from '@/routes';
import { isAnswerLost, tellFailure } from '@/services/ask';
import type { Answer, FailedAnswer } from '@/services/ask';
import { showAlert } from '@/services/notices';
import { loadAnew } from './loadAnew';
import { LayerInView } from './popups/layers';

interface Conclusion<Body, Led, Told> {
  /** What was sent and what was to come of it, for those who have gone on: "Your meal wasn't saved". */
  what: string;
  done?: string;
  /** Leads on, or thanks, whoever has waited. */
  then?: (body: Body) => Led;
  /** Tells whoever has waited why nothing has come of it; without it they read the reason. */
  otherwise?: (answer: FailedAnswer) => Told;
  /** Tells those who have gone on that it was done, where no page shows it. */
  elsewhere?: () => unknown;
}

/**
 * What every form, popup and payment does with the answer to a change. On a slow line somebody may have left it by
 * then. Whoever has waited is led on, or reads why not. The others stay where they have gone: there they see the
 * change, or read what hasn't come of it. Whoever calls it has to last: a form that begins anew with its own change
 * would count as left.
 */
export function useConclude() {
  const navigation = useAppNavigation();
  const isRead = useRef((): boolean => true);
  // A popup may slide away from its page, or stand over another one.
  const popupInView = useContext(LayerInView);
  useEffect(() => {
    isRead.current = () => popupInView ?? navigation.isFocused();
    return () => {
      isRead.current = () => false;
    };
  }, [popupInView, navigation]);
  return <Body, Led = void, Told = void>(
    answer: Answer<Body>,
    { what, done = 'saved', then, otherwise, elsewhere }: Conclusion<Body, Led, Told>,
  ): Led | Told | void => {
    if (isRead.current()) return answer.ok ? then?.(answer.body) : (otherwise ?? tellFailure)(answer);
    if (answer.ok) {
      loadAnew();
      elsewhere?.();
    } else if (isAnswerLost(answer)) {
      const isEntry = done === 'saved';
      showAlert(
        `Your ${what} may not have been ${done}`,
        `Please ${isEntry ? 'look whether it is there before you enter it' : 'make sure before you try'} again.`,
      );
    } else {
      showAlert(`Your ${what} wasn't ${done}`, answer.reason);
    }
    return undefined;
  };
}
