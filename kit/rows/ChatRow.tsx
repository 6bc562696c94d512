/*
 * Maps a chat's plain data onto Row: a photo for a person or a mark for a group, then the name, a
 * line below and the end. The name and last message go in as strings, so Row styles them itself,
 * including the unread look.
 */
import { GroupMark, type GroupMarkProps } from '../people/GroupMark';
import { GroupTypeLine, type TypeLineTone } from './GroupTypeLine';
import { PersonPhoto } from '../people/PersonPhoto';
import { Row } from './Row';
import { RowEnd } from './RowEnd';

interface ChatRowProps {
  name: string;
  last?: string | null;
  time?: string | null;
  unread?: number;
  /** The chat is with a person. */
  person?: { uri?: string | null };
  /**
   * Has no effect when `person` is given.
   */
  mark?: Pick<GroupMarkProps, 'icon' | 'accent' | 'tone' | 'badgeUri'>;
  /**
   * Takes the place of `last`, even when there is a message.
   */
  typeLine?: { text: string; tone?: TypeLineTone };
  sel?: boolean;
  onPress?: () => void;
}

export function ChatRow({
  name,
  last,
  time,
  unread = 0,
  person,
  mark,
  typeLine,
  sel,
  onPress,
}: ChatRowProps) {
  return (
    <Row
      leading={
        person ? <PersonPhoto name={name} uri={person.uri} size={46} /> : <GroupMark name={name} {...mark} />
      }
      title={name}
      meta={typeLine ? <GroupTypeLine {...typeLine} /> : last}
      right={time || unread > 0 ? <RowEnd time={time} count={unread} /> : null}
      unread={unread > 0}
      sel={sel}
      onPress={onPress}
    />
  );
}
