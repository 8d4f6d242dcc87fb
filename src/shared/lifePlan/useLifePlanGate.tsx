/*
 * Stands between a control and its action: with a life plan the action runs at once, without one a
 * popup explains what is missing. The hook hands back both the check and the popup, and the caller
 * has to render the popup for it to be seen.
 */
import { useState } from 'react';
import type { ReactNode } from 'react';
import { store, useAppDispatch } from '@/store';
import { showNoLifePlanModal } from '@/store/actions';
import { NoLifePlanModal } from './NoLifePlanModal';

interface PlanNotice {
  title: string;
  desc?: string;
  imageType: string;
}

export const EXPLORE_AFTER_ONBOARDING = 'Once the onboarding process is complete, you can explore the entire app!';

/**
 * Where the plan is missing, `action` is dropped; it is not kept for later.
 */
export type NeedLifePlan = (notice: PlanNotice, action: () => void) => void;

/** Lets a control work only for people with a life plan; the others are told how to get one. */
export function useLifePlanGate(): { needLifePlan: NeedLifePlan; popup: ReactNode } {
  const dispatch = useAppDispatch();
  const [notice, setNotice] = useState<PlanNotice>({ title: '', imageType: '' });
  const [open, setOpen] = useState(false);

  const needLifePlan: NeedLifePlan = (reason, action) => {
    // Read from the store at the moment of the call, so a plan loaded since the last render
    // counts.
    if (store.getState().product.productData?.lifePlanRequests) {
      action();
      return;
    }
    setNotice(reason);
    setOpen(true);
    // The popup is opened by `open`; the store's flag is set beside it, and the popup clears both
    // when it is left.
    dispatch(showNoLifePlanModal(true));
  };

  const popup = (
    <NoLifePlanModal
      showNoLifePlanModal={open}
      handleNoLifePlanModal={() => setOpen(false)}
      title={notice.title}
      desc={notice.desc ?? EXPLORE_AFTER_ONBOARDING}
      imageType={notice.imageType}
    />
  );
  return { needLifePlan, popup };
}
