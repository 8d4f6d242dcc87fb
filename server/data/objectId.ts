import { createHash } from 'node:crypto';

/** The id of a demo record, the same after each start: 24 hexadecimal digits, as the API has them. */
export const objectId = (name: string) => createHash('sha256').update(name).digest('hex').slice(0, 24);
