import { fieldReducer } from '../fieldReducer';

interface LifeplanCreatedState {
  /** The text of the page that ends the questionnaire. */
  messageScreenData: string;
}

const initial: LifeplanCreatedState = { messageScreenData: '' };

export const lifeplanCreatedReducer = fieldReducer(initial, { SHOW_MESSAGE_SCREEN_DATA: 'messageScreenData' });
