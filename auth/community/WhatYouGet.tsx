import { Fragment } from 'react';

import type { GroupPrice } from '@/contract/group';
import type { PublicCommunityPage } from '@/contract/join';
import { dotted } from '@/core/format/dotted';
import { rupees } from '@/core/format/rupees';
import { Card } from '@/kit/cards/Card';
import { Hair } from '@/kit/rows/Hair';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { KIND_HUES, KindCircle } from '@/kit/icons/KindCircle';
import { Row } from '@/kit/rows/Row';
import { Tag } from '@/kit/marks/Tag';
import { kindColor } from '@/kit/theme/kindColors';
import type { Strings } from '@/strings/Strings';

export interface Gain {
  key: string;
  hue: string;
  icon: KitIconName;
  title: string;
  meta: string;
  tag?: { label: string; free: boolean };
  open?: () => void;
}

/** What a member gets: the groups, then courses, classes and calls. */
export function gainsOf(
  page: PublicCommunityPage,
  { discover, nicheB, p17Groups, qa1, shell: { join } }: Strings,
  open: (slug: string, id: string) => void,
): Gain[] {
  const price = ({ pricePaise, interval }: GroupPrice) =>
    pricePaise
      ? { label: qa1.get.priceTag(rupees(pricePaise), interval), free: false }
      : { label: discover.free, free: true };
  const groups = page.groups.map(
    ({ id, name, type, price: cost, joinMode, membersCanPost, postsPerWeek, isFull }): Gain => {
      const isPaid = joinMode === 'payment' && cost;
      const kind =
        type === 'broadcast' ? 'channel' : isPaid ? 'paid' : type === 'private' ? 'private' : 'open';
      const said =
        type !== 'broadcast' && joinMode === 'approval'
          ? p17Groups.settings.types.private.title
          : type === 'broadcast' || membersCanPost === false
            ? join.channelBy(page.creator.displayName)
            : join.everyoneChats;
      const { color: hue, icon } = KIND_HUES[kind];
      return {
        key: id,
        hue,
        icon,
        title: name,
        meta: dotted(isFull && nicheB.batch.full, said, p17Groups.busy(postsPerWeek ?? 0)),
        ...(isPaid && { tag: price(cost), open: () => open('group', id) }),
      };
    },
  );
  const courses = page.courses.map(({ id, title, ...cost }): Gain => ({
    key: id,
    hue: kindColor('course'),
    icon: 'book',
    title,
    meta: join.courseWord,
    tag: price(cost),
    open: () => open('course', id),
  }));
  const classes = (page.classes ?? []).map(({ id, title, isFull, ...cost }): Gain => ({
    key: id,
    hue: kindColor('batch'),
    icon: 'users',
    title,
    meta: dotted(join.classWord, isFull && nicheB.batch.full),
    tag: price(cost),
    open: () => open('batch', id),
  }));
  const calls = page.bookingTypes.map(({ id, title, pricePaise, durationMinutes }): Gain => ({
    key: id,
    hue: kindColor('call'),
    icon: 'video',
    title,
    meta: discover.callMeta(durationMinutes),
    tag: price({ pricePaise }),
    open: () => open('session', id),
  }));
  return [...groups, ...courses, ...classes, ...calls];
}

export const WhatYouGet = ({ gains }: { gains: Gain[] }) => (
  <Card kind="list">
    {gains.map(({ key, hue, icon, title, meta, tag, open }, at) => (
      <Fragment key={key}>
        {at > 0 ? <Hair inset={70} /> : null}
        <Row
          wrap
          leading={<KindCircle hue={hue} icon={icon} />}
          title={title}
          meta={meta}
          right={tag ? <Tag label={tag.label} tone={tag.free ? 'mint' : 'gold'} /> : undefined}
          chevron={Boolean(open)}
          onPress={open}
        />
      </Fragment>
    ))}
  </Card>
);
