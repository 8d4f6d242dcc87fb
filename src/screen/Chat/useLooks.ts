import { useEffect, useEffectEvent, useRef } from 'react';
import { AppState } from 'react-native';
import { useOnFocus } from '@/components/useOnFocus';
import { useAppNavigation } from '@/routes';
import { lookAt } from '@/shared/careTeam/lookedAt';
import { useAppDispatch, useAppSelector } from '@/store';
import { getProfileDetails } from '@/store/actions';

/** Nobody reads in less. */
const GLANCE = 2000;

/**
 * Tells the server what has been read of a thread whose messages are in view: when they come, and at the end all
 * that has come while somebody was looking.
 */
export function useLooks(thread: string | number | undefined) {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const { id: reader = '', email = '' } = useAppSelector((state) => state.product.profileDetails);
  const looks = useRef(false);
  const openedAgain = useRef(0);
  useOnFocus(() => {
    looks.current = true;
  });
  const begin = useEffectEvent(async (shown: string | number) => {
    await lookAt(reader, shown);
    void dispatch(getProfileDetails(email));
  });
  useEffect(() => {
    if (thread !== undefined) void begin(thread);
  }, [thread]);
  const lookAway = useEffectEvent(() => {
    if (!looks.current) return;
    looks.current = false;
    // A tapped message opens the app and leads elsewhere at once: what came meanwhile hasn't been read.
    const isRead = AppState.currentState === 'active' && Date.now() - openedAgain.current > GLANCE;
    if (thread !== undefined && isRead) void lookAt(reader, thread);
  });
  useEffect(() => {
    const endFocus = navigation.addListener('blur', () => lookAway());
    const opening = AppState.addEventListener('change', (state) => {
      if (state === 'active') openedAgain.current = Date.now();
    });
    return () => {
      endFocus();
      opening.remove();
      lookAway();
    };
  }, [navigation]);
}
