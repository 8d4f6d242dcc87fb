import type { ComponentType } from 'react';
import { DailyPlanPicture } from '@/assets/pictures/dailyplan';
import type { PictureProps } from '@/assets/pictures/frame';
import { GoalOverViewPicture } from '@/assets/pictures/goalOverView';
import { MedicationPicture } from '@/assets/pictures/medication';
import { Progress } from '@/assets/pictures/progress';
import { SelfTestPicture } from '@/assets/pictures/selftest';
import { WeightPicture } from '@/assets/pictures/weight';
import { useAppNavigation } from '@/routes';
import { useAppDispatch } from '@/store';
import { showNoLifePlanModal as storeFlag } from '@/store/actions';
import { CustomText } from '@/components/CustomText';
import { PopupCard } from '@/components/popups/PopupCard';
import { colorSchemes } from '@/components/theme';
import { UnLockButton } from './UnLockButton';

const pictures: Record<string, ComponentType<PictureProps>> = {
  progress: Progress,
  goalOverView: GoalOverViewPicture,
  dailyPlan: DailyPlanPicture,
  dailyplan: DailyPlanPicture,
  medication: MedicationPicture,
  selftest: SelfTestPicture,
  weight: WeightPicture,
};

interface NoLifePlanModalProps {
  showNoLifePlanModal: boolean;
  /** Told that the popup was closed or left through its button; the owner clears its flag. */
  handleNoLifePlanModal: () => void;
  /** Which picture stands above the title. After "weight" the screen behind stays open. */
  imageType: string;
  title: string;
  desc: string;
}

/** What a participant without a life plan sees in place of something that needs one. */
export function NoLifePlanModal({
  showNoLifePlanModal,
  handleNoLifePlanModal,
  imageType,
  title,
  desc,
}: NoLifePlanModalProps) {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const Picture = pictures[imageType];

  const leave = () => {
    handleNoLifePlanModal();
    dispatch(storeFlag(false));
  };
  const close = () => {
    leave();
    if (imageType !== 'weight' && navigation.canGoBack()) navigation.goBack();
  };

  return (
    <PopupCard visible={showNoLifePlanModal} onClose={close}>
      {Picture && <Picture size={140} />}
      <CustomText accessibilityRole="header" desc={title} h5 bold center textColor={colorSchemes.black} />
      <CustomText desc={desc} p1 semibold center textColor={colorSchemes.black} />
      <UnLockButton isPopup onClickUnlock={leave} />
    </PopupCard>
  );
}
