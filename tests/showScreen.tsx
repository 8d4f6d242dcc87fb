import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { NoticeHost } from '@/components/popups/NoticeHost';
import { OpenScreenContext, type AppNavigation } from '@/routes';
import { clearNotices } from '@/services/notices';
import { persistor, store } from '@/store';

/** Shows one screen with the app's store, in front of everything. What it opens is told to the mocks. */
export async function showScreen(Screen: ComponentType, parameters?: object) {
  while (!persistor.getState().bootstrapped) await new Promise((resolve) => setTimeout(resolve, 1));
  clearNotices();
  const navigation = {
    navigate: jest.fn(),
    push: jest.fn(),
    replace: jest.fn(),
    finishAt: jest.fn(),
    resetTo: jest.fn(),
    goBack: jest.fn(),
    canGoBack: () => true,
    isFocused: (): boolean => true,
    addListener: (event: string, listener: () => void) => {
      if (event === 'focus') listener();
      return () => undefined;
    },
  } satisfies AppNavigation;
  render(
    <Provider store={store}>
      <OpenScreenContext value={{ navigation, parameters }}>
        <Screen />
        <NoticeHost />
      </OpenScreenContext>
    </Provider>,
  );
  return navigation;
}

export const press = (name: string | RegExp) =>
  act(async () => void fireEvent.press(screen.getByRole('button', { name })));
