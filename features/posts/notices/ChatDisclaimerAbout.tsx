/*
 * Lists the full text of a community's chat notices in a card under a heading, with a closing
 * remark below them. The notices come from the shared compliance query, are narrowed by
 * `noticesOfChat` and get their words from `useNoticeText`.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { complianceNoticesQuery } from '@/core/queries/compliance';
import { Card } from '@/kit/cards/Card';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { NoticeRow } from './NoticeRow';
import { noticesOfChat } from './noticeRules';
import { useNoticeText } from './useNoticeText';

/** The notices of a community's chats, in full. */
export function ChatDisclaimerAbout({ communityId }: { communityId: string }) {
  const { c } = useTheme();
  const { title, aboutNote } = useStrings().postNotices.chatLine;
  const textOf = useNoticeText();
  // Until the query has data the list is empty, so the whole block, heading included, stays away
  // instead of showing an empty card. The rows are keyed by rule, which expects each rule once in
  // this list.
  const notices = noticesOfChat(useQuery(complianceNoticesQuery(communityId)).data?.notices ?? []);
  if (!notices.length) return null;
  return (
    <View style={styles.block}>
      <Text role="heading" style={[typeStyle('micro'), styles.title, { color: c.ink3 }]}>
        {title}
      </Text>
      <Card>
        {notices.map((notice) => (
          <NoticeRow key={notice.rule} text={textOf(notice)} />
        ))}
        <Text style={[typeStyle('metaSm'), { color: c.meta }]}>{aboutNote}</Text>
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: 8 }, title: { marginLeft: 16 } });
