/*
 * Draws the invitation to a paid chat: who answers, how soon, what can be asked and what it costs
 * in credits. PaidChatChannel sets the community for everything below it, and PaidChat and Ask
 * then read the creator through useHubCreator.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { CreatorAvatar } from '@/kit/people/CreatorAvatar';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { HubCommunityContext } from '../../cardContexts';
import type { HubBodyProps } from '../../frame/hubBody';
import { HubFooter } from '../../kit/actions/HubFooter';
import { HubHead } from '../../kit/text/HubHead';
import { HubSection } from '../../kit/text/HubSection';
import { useHubCreator } from '../../kit/useHubCreator';

export interface PaidChatData {
  /** Whose chat it is: a link may lead to another community than the one that it stands in. */
  communityId: string;
  kicker: string;
  /**
   * Empty entries are dropped before Ask gets the list, so they leave no stray commas.
   */
  priorityTopics: string[];
  priorityCredits: number;
  replyWindowHours: number;
}

/**
 * The provider has to stand in a component above PaidChat: a component's own hooks do not see a
 * provider that it renders itself. Merged into one, the title would be built from the surrounding
 * community instead of this one.
 */
export const PaidChatChannel = (props: HubBodyProps<PaidChatData>) => (
  <HubCommunityContext value={props.data.communityId}>
    <PaidChat {...props} />
  </HubCommunityContext>
);

/**
 * While no first name is known, the title falls back to the same words that the button carries.
 */
function PaidChat({ data, onOpen }: HubBodyProps<PaidChatData>) {
  const { paidChat } = useStrings().hubLinks;
  const { first } = useHubCreator();
  return (
    <>
      <HubSection rule={false} gap={12}>
        <HubHead
          kicker={data.kicker}
          title={first ? paidChat.title(first) : paidChat.ask}
          line={paidChat.line(data.replyWindowHours)}
        />
        <Ask topics={data.priorityTopics.filter(Boolean)} />
      </HubSection>
      <HubFooter
        price={paidChat.credits(data.priorityCredits)}
        action={{ title: paidChat.ask, icon: 'chat', onPress: onOpen }}
      />
    </>
  );
}

/**
 * Topics such as "diet", "" and "sleep" arrive here as two and read "diet, sleep" inside the
 * askAbout phrase. With none left, the bubble says that anything may be asked.
 */
function Ask({ topics }: { topics: string[] }) {
  const { c } = useTheme();
  const { hubKinds } = useStrings().offers;
  const { name, photo } = useHubCreator();
  return (
    <View style={styles.ask}>
      <CreatorAvatar name={name ?? ''} uri={photo} size={40} />
      <View style={[styles.bubble, { backgroundColor: c.inset }]}>
        <ScaledText style={[typeStyle('comment'), { color: c.ink }]}>
          {topics.length ? hubKinds.askAbout(topics.join(', ')) : hubKinds.askAnything}
        </ScaledText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ask: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  bubble: { flexShrink: 1, paddingHorizontal: 14, paddingVertical: 10, borderRadius: 20 },
});
