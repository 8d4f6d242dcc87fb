/*
 * Joins the assessment's header to the abort question through one flag: the header's press sets
 * it, and either answer clears it. Only "Yes" goes on to `onAbort`.
 */
import { useState } from 'react';
import type { ComponentProps } from 'react';
import { AbortModal } from './AbortModal';
import AssessmentHeader from './AssessmentHeader';

interface AbortableHeaderProps extends Omit<ComponentProps<typeof AssessmentHeader>, 'handleModalView'> {
  onAbort: () => unknown;
}

/** The title bar of an assessment, which asks before it is aborted. */
export function AbortableHeader({ onAbort, ...header }: AbortableHeaderProps) {
  const [asks, setAsks] = useState(false);
  return (
    <>
      <AssessmentHeader {...header} handleModalView={() => setAsks(true)} />
      <AbortModal
        showcustomModal={asks}
        handleYes={() => {
          // Asked for before `onAbort` runs, so the question goes away even if that throws.
          setAsks(false);
          onAbort();
        }}
        handleNo={() => setAsks(false)}
      />
    </>
  );
}
