/*
 * Draws a collapsible line above which the cautions for the creator's side may stand. Closed, it
 * shows the short form of the first notice about the team; open, it shows a title and the full
 * text of each chat notice, followed by the community's own disclaimer. Both parts are fed by one
 * compliance query, while the community's own text is loaded only on opening.
 */
import { useQuery } from '@tanstack/react-query';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { complianceNoticesQuery, disclaimerQuery } from '@/core/queries/compliance';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { ChatCautions } from './ChatCautions';
import { NoticeRow } from './NoticeRow';
import { noticesOfChat, TEAM_RULES } from './noticeRules';
import { shortNotice, useNoticeText } from './useNoticeText';

/** What the rules ask to be said in a chat: one line that opens to all of it. */
export const ChatDisclaimerLine = memo(function ChatDisclaimerLine({ communityId }: { communityId: string }) {
  const { c } = useTheme();
  const strings = useStrings();
  const textOf = useNoticeText();
  const [isOpen, setOpen] = useState(false);
  const { data } = useQuery(complianceNoticesQuery(communityId));
  // Keeps the notices meant for members that are placed in the composer or on posts.
  const notices = noticesOfChat(data?.notices ?? []);
  // Asked for only while the line is open, so a chat whose line stays closed does not start this
  // request. The text joins the list once it arrives.
  const own = useQuery({ ...disclaimerQuery(communityId), enabled: isOpen }).data?.text;
  // What is said about the team holds for every message; the rest stands at the posts that it is about.
  const first = notices.find(({ rule }) => TEAM_RULES.has(rule));
  // Gets the unfiltered notices: `noticesOfChat` drops those for the creator, which are the very
  // ones the cautions are picked from.
  const cautions = <ChatCautions communityId={communityId} notices={data?.notices ?? []} />;
  // Without a notice about the team there is no line to open, but the cautions must still be
  // shown.
  if (!first) return cautions;
  // The community's own text comes last, and an empty one is left out. The texts also serve as row
  // keys, so they are expected to differ.
  const texts = [...notices.map(textOf), ...(own ? [own] : [])];
  return (
    <View style={styles.line}>
      {cautions}
      <Press
        feel="row"
        role="button"
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={styles.head}
      >
        <KitIcon name="info" size="s" color={c.meta} />
        <ScaledText numberOfLines={1} style={[typeStyle('metaSm'), styles.words, { color: c.meta }]}>
          {isOpen ? strings.postNotices.chatLine.title : shortNotice(first, strings)}
        </ScaledText>
        <View style={styles.mini}>
          <KitIcon name={isOpen ? 'chevUp' : 'chevDown'} size={16} color={c.meta} />
        </View>
      </Press>
      {isOpen ? (
        <View style={[styles.more, { borderColor: c.hairline }]}>
          {texts.map((text) => (
            <NoticeRow key={text} text={text} type="metaTight" />
          ))}
        </View>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  line: { width: '100%' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 42,
    paddingLeft: 12,
    borderRadius: 14,
  },
  words: { flex: 1, minWidth: 0 },
  mini: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center' },
  more: { borderTopWidth: 1, paddingVertical: 12, paddingHorizontal: 12, gap: 10 },
});
