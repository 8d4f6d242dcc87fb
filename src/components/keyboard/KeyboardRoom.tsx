import { createContext, useContext } from 'react';
import { KeyboardAvoidingView } from 'react-native';
import type { ViewProps } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/**
 * How far below the screen's top the app's pages begin. The framework measures a page from there, and the
 * keyboard from the screen's top, where popups and sheets begin as well.
 */
export const PagesBeginAt = createContext(0);

interface KeyboardRoomProps extends ViewProps {
  /** The content leaves the home bar free by itself, which the keyboard covers too. */
  clearsHomeBar?: boolean;
}

/**
 * Ends above the keyboard while that is open. The framework measures it from its parent, which therefore
 * begins where the page or the popup does.
 */
export function KeyboardRoom({ clearsHomeBar = false, ...view }: KeyboardRoomProps) {
  const homeBar = useContext(SafeAreaInsetsContext)?.bottom ?? 0;
  const offset = useContext(PagesBeginAt) - (clearsHomeBar ? homeBar : 0);
  return <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={offset} {...view} />;
}
