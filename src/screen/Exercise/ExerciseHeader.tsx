import { Button } from '@/components/Button';
import { ScreenHeader } from '@/components/ScreenHeader';
import { colorSchemes } from '@/components/theme';

interface ExerciseHeaderProps {
  title?: string;
  onBack: () => void;
  onExit: () => void;
}

/** The top of the pages on which an exercise is done: back, and the way out of the routine. */
export function ExerciseHeader({ title, onBack, onExit }: ExerciseHeaderProps) {
  return (
    <ScreenHeader
      title={title}
      onBack={onBack}
      right={<Button label="Exit" kind="link" colour={colorSchemes.white} onPress={onExit} />}
    />
  );
}
