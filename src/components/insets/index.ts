import { createContext } from 'react';

interface Insets {
  top: number;
  bottom: number;
  left: number;
  right: number;
}

/** How far bars reach into what is drawn. The phones' library for it would only make a browser's first page heavier. */
export const SafeAreaInsetsContext = createContext<Insets | null>(null);
