import { useEffect, useState } from 'react';
import { useAppNavigation } from '@/routes';

/** Whether the page that it stands in is in front; another page may cover it. */
export function useInFront(): boolean {
  const navigation = useAppNavigation();
  const [inFront, setInFront] = useState(() => navigation.isFocused());
  useEffect(() => {
    const endings = [
      navigation.addListener('focus', () => setInFront(true)),
      navigation.addListener('blur', () => setInFront(false)),
    ];
    return () => endings.forEach((end) => end());
  }, [navigation]);
  return inFront;
}
