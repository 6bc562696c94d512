/*
 * Builds a channel page from one flat record: header, pinned post, a post that is out, a post that
 * waits, a note and the write bar. Each part takes the whole record and picks its own fields, so
 * the parts can also be used one by one. Fixed phrases come from the locale strings, while names,
 * bodies and button titles come with the record. A missing callback takes away the menu button or
 * a post's action, but leaves the banner and the write bar in sight.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import type { ButtonProps } from '@/kit/buttons/Button';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Note } from '@/kit/cards/Note';
import { InCardContext } from '@/kit/contexts';
import { KitIcon } from '@/kit/icons/KitIcon';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { CreatorAvatar } from '@/kit/people/CreatorAvatar';
import { GroupMark } from '@/kit/people/GroupMark';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { GroupTypeLine } from '@/kit/rows/GroupTypeLine';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

import { useRaised } from '@/kit/chat/useRaised';
import { WriteBar } from './WriteBar';

type Action = () => void;

/** What a channel with posts that wait for their time shows. */
export interface Comm25Record {
  /**
   * Every field may be left out, since each part reads only a few. The similar names belong to
   * different posts: h, m2 and body to the one that is out, h2, type and body2 to the one that
   * waits.
   */
  title?: string;
  subPart?: string;
  onBack?: Action;
  onHeaderMore?: Action;
  /** The pinned post: its heading and its words. */
  div?: string;
  /**
   * Cut to one line in the banner, whereas the heading above it may wrap.
   */
  m?: string;
  onBanner?: Action;
  /** The post that is out. */
  imageAstroCreator?: string | null;
  /**
   * The heading of the post, beside the photo; m2 is the smaller line under it. Both are cut to
   * one line.
   */
  h?: string;
  m2?: string;
  body?: string;
  /** The post that waits. Only the first of several has the heading above it. */
  first?: boolean;
  /**
   * Stands beside the section heading, so it is not shown when first is false.
   */
  note?: string;
  imageAstroCreator2?: string | null;
  h2?: string;
  type?: string;
  body2?: string;
  /**
   * These three are only the titles. Whether a button is there depends on its callback further
   * down.
   */
  edit?: string;
  postNow?: string;
  cancel?: string;
  onEdit?: Action;
  onPostNow?: Action;
  onCancel?: Action;
  /**
   * Extra props for each button, spread after the defaults, so they win: a title given here
   * replaces edit, and an onPress replaces onEdit. They cannot bring up a button whose callback is
   * missing from the record.
   */
  buttons?: Partial<Record<'onEdit' | 'onPostNow' | 'onCancel', Partial<ButtonProps>>>;
  /**
   * These two belong to the write bar at the foot, not to the header: plus is its left button and
   * clock its right one.
   */
  onHeaderPlus?: Action;
  onHeaderClock?: Action;
}

/**
 * The mark has an empty name and a fixed sun icon, whatever the channel. The subtitle is the
 * locale's phrase with subPart handed to fmt.
 */
export function Comm25Header({ title, subPart, onBack, onHeaderMore }: Comm25Record) {
  const words = useStrings().convGroupFeed.comm25;
  return (
    <SubTop
      leading={<GroupMark name="" icon="sun" size={34} />}
      title={title}
      subtitle={fmt(words.subChannel0, subPart)}
      onBack={onBack}
      right={
        onHeaderMore ? (
          <TopButton kitIcon="more" label={words.labelMoreOptions} onPress={onHeaderMore} />
        ) : null
      }
    />
  );
}

/** The pinned post. */
export function Comm25Block2({ div, m, onBanner }: Comm25Record) {
  // useRaised is a hook called inside the style below. That works because it runs on every render,
  // so keep it out of conditions and above any early return.
  const { c } = useTheme();
  return (
    <Press feel="wide" role="button" onPress={onBanner} style={[styles.banner, useRaised(14)]}>
      <KitIcon name="pin" size="s" color={c.ink} />
      <View style={styles.words}>
        <Text style={[styles.heading, { color: c.ink }]}>{div}</Text>
        <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
          {m}
        </Text>
      </View>
      <KitIcon name="chev" size="s" color={c.ink} />
    </Press>
  );
}

/** A post that is out. */
export function Comm25Card({ imageAstroCreator, h, m2, body }: Comm25Record) {
  // Without a photo the words take the full width, as nothing holds its place. The post that waits
  // differs: it always draws a CreatorAvatar, which gets the name as well.
  const { c } = useTheme();
  return (
    <View style={[styles.card, useRaised(18)]}>
      <View style={styles.head}>
        {imageAstroCreator ? <Img uri={imageAstroCreator} style={styles.photo} /> : null}
        <View style={styles.words}>
          <Text numberOfLines={1} style={[styles.name, { color: c.ink }]}>
            {h}
          </Text>
          <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
            {m2}
          </Text>
        </View>
      </View>
      <Text style={[typeStyle('body'), { color: c.ink }]}>{body}</Text>
    </View>
  );
}

/** A post that waits for its time, as only the team sees it. */
export function Comm25Section1(props: Comm25Record) {
  // A lone post counts as the first and so has the heading. In a list, pass false for all but the
  // first, or the heading repeats above each post.
  const { first = true, note, imageAstroCreator2, h2 = '', type = '', body2, buttons } = props;
  // The empty defaults give the components below a string in place of undefined. A button with a
  // callback but no title is still drawn, with no words on it.
  const { edit = '', postNow = '', cancel = '', onEdit, onPostNow, onCancel } = props;
  const { c } = useTheme();
  const words = useStrings().convGroupFeed.comm25;
  // Spread first into each button, so that the record's buttons can still override it. "as const"
  // keeps the type of variant at the literal 'mini' instead of any string.
  const mini = { variant: 'mini', full: false } as const;
  return (
    <View>
      {first ? <SectionLabel text={words.sectionOnlyYouSee} sub={note} /> : null}
      <View style={[styles.card, useRaised(18)]}>
        <InCardContext value>
          <View style={styles.head}>
            <CreatorAvatar name={h2} uri={imageAstroCreator2} size={40} />
            <View style={styles.words}>
              <Text numberOfLines={1} style={[styles.name, { color: c.ink }]}>
                {h2}
              </Text>
              <GroupTypeLine text={type} tone="accent" icon="clock" />
            </View>
          </View>
          <Text style={[typeStyle('body'), { color: c.meta }]}>{body2}</Text>
          {onEdit || onPostNow || onCancel ? (
            <View style={styles.buttons}>
              {onEdit ? (
                <Button
                  {...mini}
                  title={edit}
                  miniTone="soft"
                  kitIcon="edit"
                  onPress={onEdit}
                  {...buttons?.onEdit}
                />
              ) : null}
              {onPostNow ? (
                <Button
                  {...mini}
                  title={postNow}
                  miniTone="soft"
                  onPress={onPostNow}
                  {...buttons?.onPostNow}
                />
              ) : null}
              {onCancel ? (
                <Button {...mini} title={cancel} miniTone="w" onPress={onCancel} {...buttons?.onCancel} />
              ) : null}
            </View>
          ) : null}
        </InCardContext>
      </View>
    </View>
  );
}

/** How posts that wait go out. */
export function Comm25Note() {
  // The nested Text sets only its font and colour and takes the rest from the one around it, so
  // both phrases flow as one paragraph.
  const { c } = useTheme();
  const words = useStrings().convGroupFeed.comm25;
  return (
    <Note kitIcon="info" tone="meta">
      <Text style={[typeStyle('meta'), { color: c.meta }]}>
        <Text style={{ fontFamily: font.rn.bold, color: c.ink2 }}>{words.noteTitleScheduled}</Text>{' '}
        {words.notePostsGoOut}
      </Text>
    </Note>
  );
}

export function Comm25Block6({ onHeaderPlus, onHeaderClock }: Comm25Record) {
  // Either callback may be undefined here; WriteBar then puts in a function that does nothing, and
  // the button stays.
  const words = useStrings().convGroupFeed.comm25;
  return (
    <WriteBar
      field={words.fieldPostToThe}
      add={{ kitIcon: 'plus', label: words.labelAdd, onPress: onHeaderPlus }}
      end={{ kitIcon: 'clock', label: words.labelSchedule, onPress: onHeaderClock }}
    />
  );
}

/** A channel with a post that waits for its time. */
export const Comm25 = (record: Comm25Record) => (
  <>
    <Comm25Header {...record} />
    <Comm25Block2 {...record} />
    <Comm25Card {...record} />
    <Comm25Section1 {...record} />
    <Comm25Note />
    <Comm25Block6 {...record} />
  </>
);

/**
 * A sample record with words and pictures but no callbacks. Drawn with it, the page has no menu
 * button and no row of actions, so the three titles at its end do not show.
 */
export const comm25Demo: Comm25Record = {
  title: 'Morning sky',
  subPart: '2,140 members',
  div: 'Pinned',
  m: 'Moon times for this month',
  imageAstroCreator: 'people/devika.webp',
  h: 'Devika Menon',
  m2: 'Today, 6:00 am',
  body: 'A quiet day. Finish one old thing before you begin a new one.',
  imageAstroCreator2: 'people/devika.webp',
  h2: 'Devika Menon',
  type: 'Goes out tomorrow, 6:00 am',
  body2: 'The moon changes sign at noon. Keep the big talk for the evening.',
  edit: 'Edit',
  postNow: 'Post now',
  cancel: 'Cancel',
};

/**
 * The photo is a circle of 40, the same size as the avatar of the post that waits, so the words of
 * both cards start at the same place. Actions wrap to a new line when they do not fit.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 10,
    marginBottom: 12,
  },
  words: { flex: 1 },
  heading: { ...typeStyle('chip'), fontFamily: font.rn.bold },
  card: { padding: 14, gap: 10 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 11 },
  photo: { width: 40, height: 40, borderRadius: 20 },
  name: { ...typeStyle('body'), fontFamily: font.rn.bold },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 2 },
});
