import { tellOutside } from '../outside';
import { storage } from '../storage';

type Properties = Record<string, unknown>;
type Clicked = (data: Record<string, string>) => void;

const INSTALLATION = 'installationId';

const tell = (what: string, report: object) => tellOutside('engagement', { what, ...report });

async function ownId(): Promise<string> {
  const known = await storage.getItem(INSTALLATION);
  if (known) return known;
  const id = `${Date.now().toString(36)}${Math.random().toString(36).slice(2)}`;
  await storage.setItem(INSTALLATION, id);
  return id;
}

/** The service that counts visits and taps, knows the people behind them and writes to them. */
export const engagement = {
  recordEvent: (name: string, properties?: Properties) => tell('event', { name, properties }),
  setProfile: (properties: Properties) => tell('profile', { properties }),
  userLogin: (properties: Properties) => tell('login', { properties }),
  installationId(callback: (error: unknown, id?: string) => void) {
    ownId().then(
      (id) => callback(null, id),
      (error: unknown) => callback(error),
    );
  },
  setDebugLevel: (_level: number) => {},
  registerForPush: () => {},
  /** The local server sends no messages of this service's own. */
  onPushClicked: (_listener: Clicked) => () => {},
  reportInboxClick: (id: string) => tell('inboxClick', { id }),
};
