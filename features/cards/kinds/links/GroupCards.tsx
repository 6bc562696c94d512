/*
 * Draws the cards for joining a group or a channel. GroupChannel and ChannelChannel each choose a
 * mark, a kind word, a join word and an icon, then hand everything to GroupLook, which holds the
 * shared layout. The action in the data decides the button's title and whether it can be pressed,
 * and a press goes to the caller's onOpen.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Avatar } from '@/kit/people/Avatar';
import { Grad } from '@/kit/pictures/Grad';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import type { HubBodyProps } from '../../frame/hubBody';
import { HubFooter } from '../../kit/actions/HubFooter';
import { useHubGradient } from '../../kit/pictures/useHubGradient';
import { HubKicker, HubMeta } from '../../kit/text/HubHead';
import { HubSection } from '../../kit/text/HubSection';

export interface GroupData {
  name: string;
  locked: boolean;
  /**
   * Joins the kind word in the kicker. It is independent of locked, which alone decides whether
   * the lock icon is drawn beside the name.
   */
  lockWord?: string | null;
  communityName?: string | null;
  members?: string | null;
  /**
   * Each value needs an entry in the titles table of GroupLook, since it is used there as the key.
   */
  action: 'open' | 'requested' | 'ask' | 'join';
}

/**
 * Sizes both marks, so the avatar and the megaphone disc take the same room in the head.
 */
const MARK = 56;

interface GroupLookProps extends HubBodyProps<GroupData> {
  mark: ReactNode;
  kindWord: string;
  joinWord: string;
  icon?: KitIconName;
}

/**
 * Takes the whole look of its two callers as props, so a change to the layout here reaches both
 * cards. Of the four actions, 'requested' is the one that disables the button.
 */
function GroupLook({ data, onOpen, mark, kindWord, joinWord, icon }: GroupLookProps) {
  const { c } = useTheme();
  const { hubLinks } = useStrings();
  const { name, locked, lockWord, communityName, members, action } = data;
  // The join entry is the one title that differs by card: a group passes its join word and a
  // channel its follow word.
  const titles = {
    open: hubLinks.open,
    requested: hubLinks.requested,
    ask: hubLinks.askToJoin,
    join: joinWord,
  };
  return (
    <>
      <HubSection rule={false} gap={14} style={styles.head}>
        {mark}
        <View style={styles.column}>
          <HubKicker parts={[kindWord, lockWord]} />
          <View style={styles.name}>
            <ScaledText numberOfLines={2} style={[typeStyle('heading'), styles.shrinks, { color: c.ink }]}>
              {name}
            </ScaledText>
            {locked ? <KitIcon name="lock" size={14} color={c.meta} /> : null}
          </View>
          <HubMeta text={communityName} lines={1} />
        </View>
      </HubSection>
      <HubFooter
        left={members}
        action={{ title: titles[action], icon, disabled: action === 'requested', onPress: onOpen }}
      />
    </>
  );
}

/**
 * The users icon goes with 'requested', 'ask' and 'join'; 'open' has no icon.
 */
export function GroupChannel(props: HubBodyProps<GroupData>) {
  const { hubLinks } = useStrings();
  const { name, action } = props.data;
  return (
    <GroupLook
      {...props}
      mark={<Avatar name={name} size={MARK} shape="disc" primary />}
      kindWord={hubLinks.group}
      joinWord={hubLinks.join}
      icon={action === 'open' ? undefined : 'users'}
    />
  );
}

/**
 * The icon scales with the disc: 56 * 0.44 is 24.64, rounded to 25. The gradient comes before the
 * icon so that the icon is painted over it.
 */
function Megaphone() {
  const colors = useHubGradient();
  return (
    <View style={styles.disc}>
      <Grad colors={colors} angle={135} />
      <KitIcon name="mega" size={Math.round(MARK * 0.44)} color="#FFFFFF" cut="none" />
    </View>
  );
}

/**
 * Here the plus goes with 'join' alone, so 'open', 'requested' and 'ask' show a title without an
 * icon.
 */
export function ChannelChannel(props: HubBodyProps<GroupData>) {
  const { hubLinks } = useStrings();
  return (
    <GroupLook
      {...props}
      mark={<Megaphone />}
      kindWord={hubLinks.channel}
      joinWord={hubLinks.follow}
      icon={props.data.action === 'join' ? 'plus' : undefined}
    />
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center' },
  column: { flex: 1, minWidth: 0, gap: 2 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 7 },
  shrinks: { flexShrink: 1 },
  disc: {
    width: MARK,
    height: MARK,
    borderRadius: MARK / 2,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
});
