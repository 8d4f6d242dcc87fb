/** Accounts that stand in for those of Google and Apple. */
export const signInAccounts = [
  { email: 'asha@tavo.example', givenName: 'Asha', familyName: 'Raman', about: 'has a life plan' },
  { email: 'newcomer@tavo.example', givenName: 'Noor', familyName: 'Ali', about: 'is here for the first time' },
  { email: 'hema@tavo.example', givenName: 'Hema', familyName: 'Rao', about: 'has put her account on hold' },
  { email: 'joy@tavo.example', givenName: 'Joy', familyName: 'Thomas', about: 'has signed up in another way' },
];
