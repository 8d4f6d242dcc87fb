import { fontSchemes } from '../theme';

const STYLE_ID = 'app-fonts';

/** The browser fetches a face when the first text that uses it is drawn. */
function declareFaces() {
  if (document.getElementById(STYLE_ID)) return;
  const style = document.createElement('style');
  style.id = STYLE_ID;
  style.textContent = Object.values(fontSchemes)
    .map((face) => `@font-face{font-family:"${face}";src:url("/fonts/${face}.woff2");font-display:swap}`)
    .join('');
  document.head.append(style);
}

/** Makes the app's faces known; true once text can be drawn. */
export function useAppFonts(): boolean {
  declareFaces();
  return true;
}
