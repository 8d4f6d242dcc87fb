export type PermissionStatus = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

export type PermissionKind = 'location' | 'photoLibrary' | 'camera' | 'bluetooth' | 'phoneState';
