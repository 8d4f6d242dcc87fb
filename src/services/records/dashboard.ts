/**
 * Describes what a participant's home page receives: products with their banners and buttons,
 * events, a subscription notice, and coaches to connect with. DashboardDetails is the root that
 * holds the other two types in lists. The types vanish at run time, so they check no reply; each
 * named field is optional, and readers must expect gaps. The button type is also used by the
 * challenge record, so changing it here changes it there.
 */
export interface DashboardProduct {
  type?: string;
  id?: string;
  bannerImage?: string | null;
  images?: string[] | null;
  heading1?: string;
  heading2?: string;
  /**
   * Convert before calculating: as text, "100" + 50 gives "10050", not 150.
   */
  price?: number | string;
  originalPrice?: number | string;
  productButton?: string;
  redirectUrl?: string;
  bannerObj?: {
    type?: string;
    /**
     * The product's own field is spelt redirectUrl; the two are separate keys.
     */
    redirectURL?: string;
    instructions?: string[];
    id?: string;
    name?: string;
    bannerUrl?: string;
    question?: string;
    inputSuggestion?: string;
    /** Where older records keep question and suggestion. */
    data?: { question?: string; inputSuggestion?: string };
  } | null;
  title?: string;
  challengeStartDate?: string | number;
  challengeEndDate?: string | number;
  /**
   * Either button may be missing or null, and so may the whole object.
   */
  button?: Partial<Record<'primaryButton' | 'secondaryButton', { text?: string; actionType?: string } | null>> | null;
}

export interface CommunityEvent {
  name?: string;
  date?: string | number;
  time?: string;
  description?: string;
  bannerImage?: string;
  link?: string;
}

/** What the participant's home page shows beside the own figures. */
export interface DashboardDetails {
  products?: DashboardProduct[] | null;
  weightChallengeResponse?: { bannerUrl?: string; topText?: string; subText?: string; bottomText?: string } | null;
  showBannerForKZT?: boolean;
  subscription?: { displayMessage?: string } | null;
  pcosResponse?: { isPlanAssigned?: boolean; isOnboarded?: boolean } | null;
  nfcDetail?: { isTolVixPlanActive?: boolean; participantDeviceInfo?: { deviceStatus?: unknown } | null } | null;
  connectNow?:
    | {
        specialization?: string;
        day?: string;
        slotData?: {
          bookieImage?: string;
          bookieName?: string;
          startTime?: string;
          endTime?: string;
          meetLink?: string;
        } | null;
        chat?: { receiver_id?: string; role?: string } | null;
        communicationTypes?: string[] | null;
        /**
         * Lets further keys through as unknown, so a misspelt field name still compiles.
         */
        [detail: string]: unknown;
      }[]
    | null;
  events?: CommunityEvent[] | null;
  healthTVContent?: { fitness?: { name?: string; thumbnail?: string; domainClass?: string } } | null;
}
