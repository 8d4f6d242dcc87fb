import { LoadFailure } from './LoadFailure';
import { Spinner } from './Spinner';
import type { Loaded } from './useLoaded';

interface LoadNoticeProps {
  load: Pick<Loaded<unknown>, 'value' | 'loading' | 'failure' | 'reload'>;
  /** Said when it couldn't be had, also above what is held from before. */
  failure: string;
}

/** How a load goes: a spinner until something is there, and a sentence with a way to try again. */
export function LoadNotice({ load: { value, loading, failure: reason, reload }, failure }: LoadNoticeProps) {
  if (reason !== undefined && !loading) {
    return <LoadFailure text={failure} onRetry={reload} />;
  }
  return value === undefined ? <Spinner /> : null;
}
