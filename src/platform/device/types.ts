export type PlatformKind = 'android' | 'ios' | 'web';
