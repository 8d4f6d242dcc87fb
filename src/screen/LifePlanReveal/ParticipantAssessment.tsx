import { useRouteParameters } from '@/routes';
import { AssessedPillars } from './AssessedPillars';
import { RevealFrame } from './RevealFrame';

/** A participant's assessment, as a coach sees it. */
export default function ParticipantAssessment() {
  const result = useRouteParameters('PentagonChart').data?.data ?? {};
  return (
    <RevealFrame title={`${result.participantSummary?.name?.trim() ?? ''} Assessment`}>
      <AssessedPillars selfTitle="Self" result={result} />
    </RevealFrame>
  );
}
