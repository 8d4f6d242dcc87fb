export interface FullName {
  givenName?: string | null;
  familyName?: string | null;
}

export interface GoogleProfile {
  email: string;
  name: string;
  picture: string;
}

/** Whether the phone has Apple's sign-in; iPhones have it from iOS 13 on. */
export type AppleSignIn = 'available' | 'too old' | 'missing';
