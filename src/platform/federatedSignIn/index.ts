import { settings } from '../settings';
import { profileInToken } from './claims';
import { platformKind } from '../device';
import type { AppleSignIn, FullName, GoogleProfile } from './types';

export type * from './types';

interface Answer {
  identityToken?: string;
  fullName?: FullName | null;
}

/** A page of the local server stands in for the provider and hands back a signed token. */
function ask(provider: 'google' | 'apple'): Promise<Required<Answer>> {
  const page = `${settings.localServer}/outside/identity/${provider}`;
  const opened = window.open(page, 'identity', 'popup,width=420,height=640');
  if (!opened) {
    const text = 'The browser has blocked the sign-in window. Please allow it and try again.';
    return Promise.reject(Object.assign(new Error(text), { name: 'BlockedWindow' }));
  }
  return new Promise((resolve, reject) => {
    const end = () => {
      clearInterval(watch);
      window.removeEventListener('message', receive);
    };
    const receive = ({ origin, source, data }: MessageEvent<Answer>) => {
      if (origin !== new URL(page).origin || source !== opened || !data?.identityToken) return;
      end();
      opened.close();
      resolve({ identityToken: data.identityToken, fullName: data.fullName ?? null });
    };
    const watch = setInterval(() => {
      if (!opened.closed) return;
      end();
      reject(new Error('The sign-in was cancelled.'));
    }, 500);
    window.addEventListener('message', receive);
  });
}

export const configureGoogle = async (): Promise<void> => undefined;
export const hasPlayServices = async (): Promise<boolean> => true;
export const googleSignIn = (): Promise<{ identityToken: string }> => ask('google');
export const authenticate = async (identityToken: string): Promise<GoogleProfile> => profileInToken(identityToken);
export const appleSignInState = async (): Promise<AppleSignIn> =>
  platformKind() === 'android' ? 'missing' : 'available';
export const onAppleAccessWithdrawn = (_listener: () => void) => () => undefined;
export const appleSignIn = (): Promise<{ identityToken: string; fullName: FullName | null }> => ask('apple');
export const federatedSignOut = async (): Promise<void> => undefined;
