import { useContext, useEffect, useRef } from 'react';
import { useAppNavigation } from '@/routes';
import { isAnswerLost, tellFailure } from '@/services/ask';
import type { Answer, FailedAnswer } from '@/services/ask';
import { showAlert } from '@/services/notices';
import { loadAnew } from './loadAnew';
import { ClosedLayer } from './popups/layers';

interface Conclusion<Body> {
  /** What was sent and what was to come of it, for those who have gone on: "Your meal wasn't saved". */
  what: string;
  done?: string;
  /** Leads on, or thanks, whoever has waited. */
  then?: (body: Body) => unknown;
  /** Tells whoever has waited why nothing has come of it; without it they read the reason. */
  otherwise?: (answer: FailedAnswer) => unknown;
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
  const isOpen = useRef(true);
  // A popup that slides away isn't read any more.
  const closed = useContext(ClosedLayer);
  useEffect(() => {
    isOpen.current = !closed;
    return () => {
      isOpen.current = false;
    };
  }, [closed]);
  return <Body>(
    answer: Answer<Body>,
    { what, done = 'saved', then, otherwise = tellFailure, elsewhere }: Conclusion<Body>,
  ): unknown => {
    if (isOpen.current && navigation.isFocused()) return answer.ok ? then?.(answer.body) : otherwise(answer);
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
