import type { GoogleProfile } from './types';

/** What an identity token says of its person. Only the server can tell whether it is true. */
export function profileInToken(identityToken: string): GoogleProfile {
  const claims = (identityToken.split('.')[1] ?? '').replace(/-/g, '+').replace(/_/g, '/');
  const bytes = Uint8Array.from(atob(claims), (character) => character.charCodeAt(0));
  const { email = '', name = '', picture = '' } = JSON.parse(new TextDecoder().decode(bytes)) as Partial<GoogleProfile>;
  return { email, name, picture };
}
