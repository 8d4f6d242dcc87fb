import { buildNumber } from '../device';
import { settings } from '../settings';

/** Whether the store has a newer app than this one; nothing when that can't be told. */
export async function checkStoreVersion(): Promise<{ isNeeded: boolean } | undefined> {
  if (!settings.storeVersionUrl) return undefined;
  const reply = await fetch(settings.storeVersionUrl, { credentials: 'omit' });
  if (!reply.ok) return undefined;
  const { build } = (await reply.json()) as { build?: number };
  return build === undefined ? undefined : { isNeeded: build > buildNumber() };
}
