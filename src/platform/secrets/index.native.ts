import * as SecureStore from 'expo-secure-store';

/** A phone keeps the session's token in the system's key store. */
export const sessionKeptBy: 'cookie' | 'secret' = 'secret';

export const readSecret = (name: string): Promise<string | null> => SecureStore.getItemAsync(name);
export const saveSecret = (name: string, value: string): Promise<void> => SecureStore.setItemAsync(name, value);
export const removeSecret = (name: string): Promise<void> => SecureStore.deleteItemAsync(name);
