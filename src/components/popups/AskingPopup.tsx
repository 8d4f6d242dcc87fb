import { useState } from 'react';
import type { ReactNode } from 'react';
import { SOMETHING_WENT_WRONG } from '@/services/connectionAlert';
import { Button } from '../Button';
import { ButtonRow } from '../ButtonRow';
import { CustomText } from '../CustomText';
import { PopupCard } from './PopupCard';
import { Spinner } from '../Spinner';
import { SpokenArea } from '../SpokenArea';
import { colorSchemes } from '../theme';

interface AskingPopupProps {
  /** Stands above the question. */
  picture?: ReactNode;
  question: string;
  /** Stands between the question and its answers, such as a preview. */
  children?: ReactNode;
  answers?: { no: string; yes: string };
  /** Holds the "yes" back until the preview is there. */
  disabled?: boolean;
  /** Of the buttons. */
  colour?: string;
  /** Whether a "yes" destroys something; then "no" is the button that stands out. */
  destroys?: boolean;
  /** Shown while the work runs. */
  working: string;
  /** Hands back what to tell in the end; without words the popup just closes. */
  onYes: () => Promise<string | void>;
  /** Told whether the work was done. */
  onClose: (done: boolean) => void;
}

/** Asks, works and tells how it went, in one popup that only its own buttons close. Mount it to open it. */
export function AskingPopup({
  picture,
  question,
  children,
  answers = { no: 'Cancel', yes: 'Confirm' },
  disabled,
  colour,
  destroys = false,
  working,
  onYes,
  onClose,
}: AskingPopupProps) {
  const [works, setWorks] = useState(false);
  const [told, setTold] = useState<string>();
  const says = told ?? (works ? working : question);

  const work = async () => {
    setWorks(true);
    const outcome = await onYes().catch(() => SOMETHING_WENT_WRONG.trim());
    setWorks(false);
    if (outcome) setTold(outcome);
    else onClose(true);
  };

  return (
    <PopupCard
      visible
      asks
      footer={
        works ? undefined : told === undefined ? (
          <ButtonRow>
            <Button
              label={answers.no}
              kind={destroys ? 'filled' : 'outlined'}
              colour={colour}
              onPress={() => onClose(false)}
            />
            <Button
              label={answers.yes}
              kind={destroys ? 'outlined' : 'filled'}
              disabled={disabled}
              colour={colour}
              onPress={() => {
                void work();
              }}
            />
          </ButtonRow>
        ) : (
          <Button label="Ok" colour={colour} onPress={() => onClose(true)} />
        )
      }
    >
      {works ? <Spinner /> : picture}
      <SpokenArea says={says}>
        <CustomText desc={says} h5 semibold center textColor={colorSchemes.black} />
      </SpokenArea>
      {!works && told === undefined && children}
    </PopupCard>
  );
}
