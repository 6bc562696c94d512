/*
 * Draws one topic with its count, and a press opens it. Given both `onRename` and `onRemove`, it
 * adds a button and the menu that the button opens; if either is missing, neither appears. The row
 * passes its own `topicId` to each callback, so one function can serve a whole list.
 */
import { memo, useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { Icon } from '@/kit/icons/Icon';
import { KitIcon } from '@/kit/icons/KitIcon';
import { MoreMenu } from '@/kit/buttons/MoreMenu';
import { Press } from '@/kit/press/Press';
import { Row } from '@/kit/rows/Row';
import { useTheme } from '@/kit/theme/useTheme';

interface TopicRowProps {
  topicId: string;
  title: string;
  count: number;
  onOpen: (topicId: string) => void;
  /** For those who keep the list. */
  onRename?: (topicId: string) => void;
  onRemove?: (topicId: string) => void;
}

/**
 * memo skips a render only while every prop is the same by reference; a handler made anew by the
 * parent draws the row again.
 */
export const TopicRow = memo(function TopicRow(props: TopicRowProps) {
  const { topicId, title, count, onOpen, onRename, onRemove } = props;
  const { c } = useTheme();
  const { chat, feed, common } = useStrings();
  const [isMenuOpen, setMenuOpen] = useState(false);
  return (
    <>
      <Row
        leading={<Icon name="hash" size={20} color={c.primaryStrong} />}
        title={title}
        meta={chat.topics.topicMeta(count)}
        onPress={() => onOpen(topicId)}
        right={
          onRename && onRemove ? (
            <Press
              role="button"
              feel="round"
              aria-label={`${common.more}: ${title}`}
              hitSlop={12}
              onPress={() => setMenuOpen(true)}
            >
              <KitIcon name="more" size={20} color={c.ink3} />
            </Press>
          ) : null
        }
      />
      {onRename && onRemove ? (
        <MoreMenu
          open={isMenuOpen}
          onClose={() => setMenuOpen(false)}
          title={title}
          items={[
            { key: 'rename', icon: 'pen', label: feed.topic.rename, onPress: () => onRename(topicId) },
            {
              key: 'remove',
              icon: 'trash',
              danger: true,
              label: feed.topic.remove,
              // In TopicsView this only raises the question; the topic goes after the dialog is
              // confirmed.
              onPress: () => onRemove(topicId),
            },
          ]}
        />
      ) : null}
    </>
  );
});
