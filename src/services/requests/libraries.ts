import { ask, recordOf } from '../ask';
import { EndpointTable } from '../endpoints';
import type { LibraryReply } from '../records';

export type LibraryKind = 'FITNESS' | 'HEALTH_TV' | 'MEDITATION' | 'FAQ';

/** A library of films, sounds or answers; the service's own refusal stands in the body. */
export const getLibrary = <Item>(kind: LibraryKind, fresh: boolean) =>
  ask(EndpointTable.VIDEOLIBRARYURL + kind, recordOf<LibraryReply<Item>>('status'), { fresh });
