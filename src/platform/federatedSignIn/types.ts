export interface FullName {
  givenName?: string | null;
  familyName?: string | null;
}

export interface GoogleProfile {
  email: string;
  name: string;
  picture: string;
}
