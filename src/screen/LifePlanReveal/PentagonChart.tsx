import { useRouteParameters } from '@/routes';
import { Assessment } from './Assessment';
import { RevealFrame } from './RevealFrame';

/** A participant's assessment, as a coach sees it. */
export default function PentagonChart() {
  const result = useRouteParameters('PentagonChart').data?.data ?? {};
  return (
    <RevealFrame title={`${result.participantSummary?.name?.trim() ?? ''} Assessment`}>
      <Assessment selfTitle="Self" result={result} />
    </RevealFrame>
  );
}
