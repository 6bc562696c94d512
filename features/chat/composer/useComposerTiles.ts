import { Platform } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';

import type { KindTile } from '../attach/KindTiles';
import { hasCamera, type Attachments } from '../attach/useAttachments';
import type { ComposerProps } from './ComposerProps';

/** A sheet that is opened from another one comes when that one has gone. */
const NEXT_SHEET_MS = 320;
const later = (open: () => void) => () => void setTimeout(open, NEXT_SHEET_MS);

interface Actions {
  files: Attachments;
  onFilm: () => void;
  onVoice: () => void;
  onPoll: () => void;
  onTopic: () => void;
  onSchedule: () => void;
}

/** What the composer itself can add to a message, for this person in this chat. */
export function useComposerTiles(props: ComposerProps, { files, ...on }: Actions): KindTile[] {
  const { tiles, schedule } = useStrings().composer;
  const { canVoice, canPoll, canTopic, canSchedule, onNewPoll } = props;
  const offered: (KindTile | false | undefined)[] = [
    { key: 'media', kit: 'image', label: tiles.media, onPress: () => void files.pickMedia() },
    hasCamera && {
      key: 'camera',
      kit: 'camera',
      label: tiles.camera,
      onPress: () => void files.pickCamera('photo'),
    },
    hasCamera && {
      key: 'video',
      kit: 'video',
      label: tiles.video,
      // The phone's own camera writes films of 100 MB and more a minute, and cannot be told otherwise.
      onPress: Platform.OS === 'web' ? () => void files.pickCamera('video') : later(on.onFilm),
    },
    { key: 'file', kit: 'file', label: tiles.file, onPress: () => void files.pickFiles() },
    canVoice && { key: 'voice', kit: 'mic', label: tiles.voice, onPress: on.onVoice },
    canPoll && { key: 'poll', kit: 'chart', label: tiles.poll, onPress: onNewPoll ?? later(on.onPoll) },
    canTopic && { key: 'topic', icon: 'hash', label: tiles.topic, onPress: later(on.onTopic) },
    canSchedule && { key: 'schedule', kit: 'clock', label: schedule, onPress: later(on.onSchedule) },
  ];
  return offered.filter((tile) => tile !== false && tile !== undefined);
}
