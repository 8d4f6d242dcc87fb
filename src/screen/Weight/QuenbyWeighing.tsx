/*
 * Joins a weighing session, which talks to the scale, to the view that shows its progress. The
 * session is created once, started through `useWhileInFront` with the user's profile, and read as
 * an external store. Its result feeds the display and, on saving, the record that is submitted. A
 * failure of the session and an attempt to save without a weight end in the same popup, which
 * leads off the page.
 */
import { useState, useSyncExternalStore } from 'react';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { PopupCard } from '@/components/popups/PopupCard';
import { colorSchemes } from '@/components/theme';
import { useWhileInFront } from '@/components/useWhileInFront';
import { numberIn } from '@/domain/basics/numbers';
import { bluetooth } from '@/platform/bluetooth';
import { platformKind } from '@/platform/device';
import { scaleBridge } from '@/platform/scaleBridge';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { showAlert } from '@/services/notices';
import { submitQuenbySmartScaleData } from '@/services/requests/devices';
import { useAppSelector } from '@/store';
import { bridgeWeighing, quenbyRecord, scaleUser } from './bridgeWeighing';
import { SWITCH_ON } from './troubles';
import { WeighingUnderWay } from './WeighingUnderWay';

/** An Android phone has asked before this page opened. */
const tellPermission = () =>
  platformKind() === 'ios' && showAlert('Please enable bluetooth permission in app settings');

/** Weighs on the scale that its maker's own part of the app reaches. */
export default function QuenbyWeighing() {
  const navigation = useAppNavigation();
  const profile = useAppSelector((state) => state.product.profileDetails);
  // The initialiser runs once per mount. A session made anew on each render would lose its
  // measurement and make the store below subscribe again.
  const [weighing] = useState(() => bridgeWeighing(scaleBridge, bluetooth, tellPermission));
  // Both functions are passed unbound, so they must work without `this`. `get` has to return the
  // same object until something changes, or React would keep rendering.
  const { result, begun, finished, failure } = useSyncExternalStore(weighing.subscribe, weighing.get);
  // Nothing sets this back to false, since closing the popup leaves the page.
  const [lacksWeight, setLacksWeight] = useState(false);

  useWhileInFront(() => weighing.start(scaleUser(profile)));

  const hasWeight = result.body_weight !== undefined;
  // The event is captured before the check, so attempts without a usable weight count too. A
  // weight of 0 passes `hasWeight` but not this test: it opens the popup and nothing is submitted.
  const save = () => {
    captureEvent('QuenbyDevice_Smartscale_Weight_Submitted');
    if (numberIn(result.body_weight) > 0) return submitQuenbySmartScaleData(quenbyRecord(profile.id ?? '', result));
    setLacksWeight(true);
    return undefined;
  };

  // A second tap would leave the page behind this one too.
  const leave = () => {
    if (navigation.isFocused()) navigation.goBack();
  };

  return (
    <>
      <WeighingUnderWay
        waits={!begun}
        weight={result.body_weight}
        isFull={finished}
        reading={finished && hasWeight ? result : undefined}
        measuring="Measuring your weight"
        onBack={leave}
        onRetry={leave}
        save={save}
        onNoDetails={leave}
      />
      <PopupCard visible={failure !== undefined || lacksWeight} onClose={leave}>
        <CustomText
          desc={failure === 'off' ? SWITCH_ON : "Oops! We're sorry, but it seems like an error occurred."}
          h5
          semibold
          center
          textColor={colorSchemes.black}
        />
        <Button label="Please try again" onPress={leave} />
      </PopupCard>
    </>
  );
}
