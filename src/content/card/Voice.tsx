/** Fetched with the first voice that a feed shows. */
export { VoiceClip as default } from '../../shared/media/VoiceClip';
