import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ReportGroup } from '@/contract/moderation';
import { useStrings } from '@/core/locale/useStrings';
import { useHandsOnKeys } from '@/device/window/useHandsOnKeys';
import { PostWho } from '@/features/moderation/member/PostWho';
import { PostAsSent } from '@/features/posts/card/PostAsSent';
import { Button } from '@/kit/buttons/Button';
import { MoreMenu } from '@/kit/buttons/MoreMenu';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { Post } from '@/kit/cards/Post';
import { Tag } from '@/kit/marks/Tag';
import type { SheetListItem } from '@/kit/sheet/SheetList';
import { Text } from '@/kit/text/Text';

export interface ReportReason {
  label: string;
  count: number;
}

interface ReportPostProps {
  name: string;
  meta: string;
  count: number;
  body: string;
  /** What stands beside its words. */
  post?: ReportGroup['message'];
  reasons: readonly ReportReason[];
  /** It is being decided. */
  busy?: boolean;
  /** Not for a post that its writer has deleted. */
  onRemove?: () => void;
  onKeep: () => void;
  /** These four only for a post whose writer is known. */
  onMessage?: () => void;
  onWarn?: () => void;
  onRestrict?: () => void;
  onBan?: () => void;
}

/** A post as members reported it, and what its writer has made of it since. */
export function ReportPost(props: ReportPostProps) {
  const { name, meta, count, body, post, reasons, busy = false } = props;
  const { onRemove, onKeep, onMessage, onWarn, onRestrict, onBan } = props;
  const {
    common,
    manageTab: { held: words },
    members,
  } = useStrings();
  const [isOpen, setOpen] = useState(false);
  const card = useHandsOnKeys();
  const since = post?.since;
  const items: SheetListItem[] = [];
  if (onMessage) items.push({ key: 'message', icon: 'chat', label: members.message, onPress: onMessage });
  if (onRestrict) items.push({ key: 'mute', icon: 'clock', label: words.restrict, onPress: onRestrict });
  if (onBan) items.push({ key: 'ban', icon: 'lock', label: words.ban, danger: true, onPress: onBan });
  const button = (title: string, miniTone: 'd' | 'soft' | 'p', onPress: () => void) => (
    <Button
      variant="mini"
      miniTone={miniTone}
      title={title}
      accessibilityLabel={`${title}, ${name}`}
      disabled={busy}
      onPress={onPress}
    />
  );
  return (
    <Card ref={card} kind="bare" role="article">
      <Post who={<PostWho name={name} meta={meta} tag={{ label: words.reportsN(count), tone: 'danger' }} />}>
        <PostAsSent post={post}>{body ? <Text variant="body">{body}</Text> : null}</PostAsSent>
        {since ? (
          <Text variant="caption" tone="meta" numberOfLines={3}>
            {since.kind === 'deleted' ? words.deletedSince : words.changedSince(since.to)}
          </Text>
        ) : null}
        <View style={styles.row}>
          {reasons.map(({ label, count: times }) => (
            <Tag key={label} tone="line" label={times > 1 ? `${label} · ${times}` : label} />
          ))}
        </View>
        <View style={styles.row}>
          {onRemove ? button(words.removePost, 'd', onRemove) : null}
          {onWarn ? button(words.warnAuthor, 'soft', onWarn) : null}
          {button(since?.kind === 'deleted' ? words.closeReport : words.keepPost, 'p', onKeep)}
          {items.length > 0 ? (
            <View style={styles.more}>
              <TopButton
                inset
                size={36}
                kitIcon="more"
                label={`${common.more}, ${name}`}
                onPress={() => setOpen(true)}
              />
              <MoreMenu open={isOpen} onClose={() => setOpen(false)} items={items} />
            </View>
          ) : null}
        </View>
      </Post>
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  more: { marginLeft: 'auto' },
});
