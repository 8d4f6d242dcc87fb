import { signOut } from '@/store/signOut';

/** Signs out from a notice and returns to the choice of a location. */
export function authLogout() {
  signOut();
}
