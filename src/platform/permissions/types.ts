export type PermissionStatus = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

export type PermissionKind = 'location' | 'photoLibrary' | 'camera' | 'phoneState' | 'notifications';

/** The answers to several permissions, by the names that the phone has for them. */
export type PermissionAnswers = Partial<Record<string, PermissionStatus>>;
