import type { FaqItem, MeditationItem, NavigatorParticipant, VideoLibraryItem } from '@/services/records';
import { append, fieldReducer, removeNamed } from '../fieldReducer';

/** The participant whose records a coach has asked for, and how far each of them is. */
export interface OpenedParticipant {
  /** As the coach's list gave it; nobody has been opened without it. */
  email?: string;
  profile: 'loading' | 'there' | 'failed';
  /** Some participants have no life plan yet. */
  plan: 'loading' | 'there' | 'missing' | 'failed';
  /** Why the profile isn't there, in words. */
  reason?: string;
}

/** The media libraries, their filters, and two flags of the chat and of the coach's screens. */
interface VideoLibraryState {
  videoLibraryData: VideoLibraryItem[];
  audioLibraryData: MeditationItem[];
  healthTvLibraryData: VideoLibraryItem[];
  FAQData: FaqItem[];
  levelFilter: string[];
  bodyFilter: string[];
  typeFilter: string[];
  filterVideoLibraryData: VideoLibraryItem[];
  /** The participant that a coach picked from a list. */
  selectedParticipant: NavigatorParticipant;
  openedParticipant: OpenedParticipant;
  /** Whether a chat thread is in front. */
  chatScreenStatus: boolean;
}

const initial: VideoLibraryState = {
  videoLibraryData: [],
  audioLibraryData: [],
  healthTvLibraryData: [],
  FAQData: [],
  levelFilter: [],
  bodyFilter: [],
  typeFilter: [],
  filterVideoLibraryData: [],
  selectedParticipant: {},
  openedParticipant: { profile: 'loading', plan: 'loading' },
  chatScreenStatus: false,
};

export const videoLibraryReducer = fieldReducer(initial, {
  SET_VIDEO_LIBRARY: 'videoLibraryData',
  SET_AUDIO_LIBRARY: 'audioLibraryData',
  SET_HEALTH_TV_LIBRARY: 'healthTvLibraryData',
  SET_FAQ: 'FAQData',
  LEVEL_FILTER: 'levelFilter',
  BODY_FILTER: 'bodyFilter',
  TYPE_FILTER: 'typeFilter',
  SET_VIDEO_FILTER: append('filterVideoLibraryData'),
  DELETE_VIDEO_FILTER: removeNamed('filterVideoLibraryData'),
  CLEAR_VIDEO_FILTER: 'filterVideoLibraryData',
  SET_SELECTED_PARTICIPANT: 'selectedParticipant',
  OPEN_PARTICIPANT: 'openedParticipant',
  OPENING_PARTICIPANT: 'openedParticipant',
  CHAT_SCREEN_STATUS: 'chatScreenStatus',
});
