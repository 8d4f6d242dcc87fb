/** A browser keeps the session in a cookie that no script can read, so there is nothing to keep here. */
export const sessionKeptBy: 'cookie' | 'secret' = 'cookie';

export const readSecret = async (_name: string): Promise<string | null> => null;
export const saveSecret = async (_name: string, _value: string): Promise<void> => undefined;
export const removeSecret = async (_name: string): Promise<void> => undefined;
