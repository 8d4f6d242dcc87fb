/*
 * Sends each report outside under 'productAnalytics', as one object whose `what` tells its kind.
 */
import { tellOutside } from '../outside';

/**
 * The callers' parameters stay nested in the report, so a key in them can't replace `what`.
 */
const tell = (what: string, report: object) => tellOutside('productAnalytics', { what, ...report });

/** Counts the steps of sign-up, questionnaire and purchase. */
export const productAnalytics = {
  logEvent: async (name: string, parameters?: Record<string, unknown>): Promise<void> =>
    tell('event', { name, parameters }),
  setUserProperty: (name: string, value: string) => tell('userProperty', { name, value }),
  logPurchase: (amount: number, currency: string, parameters: object) =>
    tell('purchase', { amount, currency, parameters }),
};
