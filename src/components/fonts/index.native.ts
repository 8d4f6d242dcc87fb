import { useFonts } from '@expo-google-fonts/nunito-sans/useFonts';
import { NunitoSans_200ExtraLight } from '@expo-google-fonts/nunito-sans/200ExtraLight';
import { NunitoSans_200ExtraLight_Italic } from '@expo-google-fonts/nunito-sans/200ExtraLight_Italic';
import { NunitoSans_300Light } from '@expo-google-fonts/nunito-sans/300Light';
import { NunitoSans_300Light_Italic } from '@expo-google-fonts/nunito-sans/300Light_Italic';
import { NunitoSans_400Regular } from '@expo-google-fonts/nunito-sans/400Regular';
import { NunitoSans_400Regular_Italic } from '@expo-google-fonts/nunito-sans/400Regular_Italic';
import { NunitoSans_600SemiBold } from '@expo-google-fonts/nunito-sans/600SemiBold';
import { NunitoSans_600SemiBold_Italic } from '@expo-google-fonts/nunito-sans/600SemiBold_Italic';
import { NunitoSans_700Bold } from '@expo-google-fonts/nunito-sans/700Bold';
import { NunitoSans_700Bold_Italic } from '@expo-google-fonts/nunito-sans/700Bold_Italic';
import { NunitoSans_800ExtraBold } from '@expo-google-fonts/nunito-sans/800ExtraBold';
import { NunitoSans_800ExtraBold_Italic } from '@expo-google-fonts/nunito-sans/800ExtraBold_Italic';
import { NunitoSans_900Black } from '@expo-google-fonts/nunito-sans/900Black';
import { NunitoSans_900Black_Italic } from '@expo-google-fonts/nunito-sans/900Black_Italic';
import { fontSchemes } from '../theme';

const faces = {
  [fontSchemes.ExtraLight]: NunitoSans_200ExtraLight,
  [fontSchemes.ExtraLightItalic]: NunitoSans_200ExtraLight_Italic,
  [fontSchemes.Light]: NunitoSans_300Light,
  [fontSchemes.LightItalic]: NunitoSans_300Light_Italic,
  [fontSchemes.Regular]: NunitoSans_400Regular,
  [fontSchemes.Italic]: NunitoSans_400Regular_Italic,
  [fontSchemes.SemiBold]: NunitoSans_600SemiBold,
  [fontSchemes.SemiBoldItalic]: NunitoSans_600SemiBold_Italic,
  [fontSchemes.Bold]: NunitoSans_700Bold,
  [fontSchemes.BoldItalic]: NunitoSans_700Bold_Italic,
  [fontSchemes.ExtraBold]: NunitoSans_800ExtraBold,
  [fontSchemes.ExtraBoldItalic]: NunitoSans_800ExtraBold_Italic,
  [fontSchemes.Black]: NunitoSans_900Black,
  [fontSchemes.BlackItalic]: NunitoSans_900Black_Italic,
};

/** Makes the app's faces known; true once text can be drawn. */
export function useAppFonts(): boolean {
  const [loaded, error] = useFonts(faces);
  return loaded || error !== null;
}
