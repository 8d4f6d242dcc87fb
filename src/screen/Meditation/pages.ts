export { default as Meditation } from './AllMeditations';
export { default as MeditationList } from './MeditationPlayer';
export { default as MeditationDetail } from './MeditationTracks';
export { default as AudioPlayer } from './TrackPlayer';
export { default as AudioSearch } from './MeditationSearch';
