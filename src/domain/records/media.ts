/** One film of the fitness library or of Health TV. */
export interface VideoLibraryItem {
  /** Compared when a favourite is removed. */
  name?: string;
  thumbnail?: string;
  fitness?: FilmDetails;
}

interface FilmDetails {
  name?: string;
  englishName?: string;
  description?: string;
  domainClass?: string;
  /** The first entry is the item's type. */
  movementClass?: string[];
  /** "basic", "intermediate", "advanced" or "pro", in any case. */
  level?: string;
  thumbnail?: string;
  /** On the video site. */
  videoId?: string;
  /** The address of a file. */
  video?: string;
  instructions?: string[];
  /** Parts of the body. */
  exerciseTypes?: string[];
  /** Whoever has one of these had better not do it. */
  majorCind?: string[];
}

export interface MeditationTrack {
  id?: string | number;
  url?: string;
  oratorName?: string;
  /** Seconds that are shown while the track isn't the one that plays. */
  runningTime?: number;
  totalTime?: number;
  maxSlider?: number;
  /** "05:00" or "5 min". */
  time?: string;
  descreption?: string;
}

export interface MeditationItem {
  name?: string;
  type?: string;
  meditation?: { name?: string; description?: string; oratorName?: string; track?: MeditationTrack };
  content?: { track?: MeditationTrack }[];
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
