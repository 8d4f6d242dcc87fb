export { default as Meditation } from './Meditation';
export { default as MeditationList } from './MeditationList';
export { default as MeditationDetail } from './MeditationDetail';
export { default as AudioPlayer } from './AudioPlayer';
export { default as AudioSearch } from './AudioSearch';
