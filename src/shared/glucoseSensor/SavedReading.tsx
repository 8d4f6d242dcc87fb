import { useEffect, useEffectEvent, useState } from 'react';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { loadAnew } from '@/components/loadAnew';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { handleGlucoseText } from '@/domain/readings/glucoseMeaning';
import type { SensorScanResult } from '@/domain/sensor/sensorDump';
import type { Answer } from '@/services/ask';
import { useAppSelector } from '@/store';
import { GlucoseValue } from './GlucoseValue';
import { saveScan } from './saveScan';
import type { SavedValue } from './saveScan';

/** Saves a good read, and shows its value and what that means. What could not be saved can be sent again. */
export function SavedReading({ scan }: { scan: SensorScanResult }) {
  const participantId = useAppSelector((state) => state.product.profileDetails.id ?? '');
  const [answer, setAnswer] = useState<Answer<SavedValue>>();
  const [readsMore, setReadsMore] = useState(false);
  const conclude = useConclude();

  const save = () =>
    saveScan(scan, participantId).then((saved) => {
      setAnswer(saved);
      // The goal overview may lie below.
      conclude(saved, { what: 'glucose value', then: loadAnew, otherwise: () => undefined });
    });
  const first = useEffectEvent(save);
  useEffect(() => void first(), []);

  if (!answer) return <Spinner />;
  if (!answer.ok) {
    return (
      <>
        <Icon name="alert-circle-outline" size={100} colour={colorSchemes.appThemeblue} />
        <CustomText
          desc={`The value couldn't be saved. ${answer.reason}`}
          p1
          regular
          center
          textColor={colorSchemes.black}
        />
        <Button label="Send it again" kind="outlined" onPress={save} />
      </>
    );
  }
  const advice = handleGlucoseText(answer.body.value);
  return (
    <>
      <Icon name="check-circle-outline" size={100} colour={colorSchemes.appThemeblue} />
      {advice && <GlucoseValue {...answer.body} />}
      <CustomText
        desc="The value has been logged onto your graph."
        p1
        regular
        center
        textColor={colorSchemes.greyBlack}
      />
      <CustomText desc={readsMore ? advice?.more : advice?.line} p1 semibold center textColor={colorSchemes.black} />
      {advice?.more !== undefined && !readsMore && (
        <Button label="Know more" kind="link" onPress={() => setReadsMore(true)} />
      )}
    </>
  );
}
