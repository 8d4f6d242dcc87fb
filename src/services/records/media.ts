/** One item of the fitness or of the health-TV library. */
export interface VideoItem {
  /** Compared when a favourite is removed. */
  name?: string;
  fitness?: { name?: string; thumbnail?: string; domainClass?: string; [detail: string]: unknown };
}

export interface MeditationItem {
  meditation?: { name?: string; track?: { url?: string; oratorName?: string }; [detail: string]: unknown };
}

export interface FaqItem {
  faq?: { question?: string; answer?: string };
}

/** How the content service answers: its own status, a number or a text of digits, stands in the body. */
export interface LibraryReply<Item> {
  status?: number | string;
  data?: Item[];
  message?: string;
}
