import { registerRootComponent } from 'expo';
import { push } from '@/platform/push';
import { App } from './App';
import { loadSharedScriptLater } from './sharedScript';

// The phone shows a message that arrives in the background by itself; a tap on it is routed later.
push.setBackgroundHandler((message) => {
  console.debug('Message handled in the background!', message.data?.type, Object.keys(message.data ?? {}));
});

registerRootComponent(App);
// Only now the function that loads parts of the app is there.
loadSharedScriptLater();

if (!__DEV__) Object.assign(console, { error: () => undefined });
