import type { Catalogue } from '@/routes';

/** What the camera hands over: `uri` is the address of the picture's file. */
export interface Photo {
  uri: string;
  width: number;
  height: number;
}

declare module '@/routes' {
  interface Routes {
    MyPicker: undefined;
    CustomCamera: {
      /** Receives the accepted photo, or null when the person closes the camera without one. */
      onImageTaken?: (photo: Photo | null) => void;
    };
    AppWebView: { url: string; title: string };
  }
}

export const kitRoutes: Catalogue = {
  MyPicker: () => import('./SleepTimePicker'),
  CustomCamera: () => import('./CustomCamera'),
  AppWebView: () => import('./AppWebView'),
};
