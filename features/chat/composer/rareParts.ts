/** What a composer shows while somebody records, or chooses when to send. */
export { HoldMenu } from './HoldMenu';
export { HoldTip } from './HoldTip';
export { MicOffCard } from './MicOffCard';
export { VoiceRow } from './VoiceRow';
