import { CustomText } from '../CustomText';
import { SpokenArea } from '../SpokenArea';
import { useFaultPlace } from './faults';
import { colorSchemes } from '../theme';

interface FieldErrorProps {
  text: string | undefined;
  /** By which the field names it as its description. */
  id?: string;
}

/** What is wrong with a field, in red below it. It stands there before its text: only then is a change read out. */
export function FieldError({ text, id }: FieldErrorProps) {
  const place = useFaultPlace(text);
  return (
    <SpokenArea ref={place} nativeID={id} says={text}>
      {text ? <CustomText desc={text} p3 regular textColor={colorSchemes.cleanRed} /> : null}
    </SpokenArea>
  );
}
