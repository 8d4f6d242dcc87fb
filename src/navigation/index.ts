import './sharedScript';
import { registerRootComponent } from 'expo';
import { push } from '@/platform/push';
import { App } from './App';

// The phone shows a message that arrives in the background by itself; a tap on it is routed later.
push.setBackgroundHandler((message) => {
  console.debug('Message handled in the background!', message.data?.type, Object.keys(message.data ?? {}));
});

registerRootComponent(App);

if (!__DEV__) Object.assign(console, { error: () => undefined });
