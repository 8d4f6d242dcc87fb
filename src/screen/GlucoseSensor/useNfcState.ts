import { useEffect, useState } from 'react';
import { NfcProxy } from '@/shared/glucoseSensor/NfcProxy';

type NfcState = 'unknown' | 'missing' | 'off' | 'on';

async function find(): Promise<NfcState> {
  if (!(await NfcProxy.init())) return 'missing';
  return (await NfcProxy.isEnabled()) ? 'on' : 'off';
}

/** Whether the phone can read tags now, and a way to look again. */
export function useNfcState(onFailure: () => void = () => undefined): [NfcState, () => Promise<void>] {
  const [state, setState] = useState<NfcState>('unknown');
  const check = () => find().then(setState, onFailure);
  // Once at the start; later on the person asks.
  const [first] = useState(() => check);
  useEffect(() => void first(), [first]);
  return [state, check];
}
