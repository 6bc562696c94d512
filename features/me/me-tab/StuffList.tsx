/*
 * Turns an array of items into a titled card of rows, in the order given, each pushing its own
 * route.
 */
import type { Href } from 'expo-router';
import { Fragment } from 'react';
import { View } from 'react-native';

import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Card } from '@/kit/cards/Card';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { SectionHead } from '@/kit/page/SectionHead';
import { Hair } from '@/kit/rows/Hair';

import { LineRow } from './LineRow';

export interface StuffItem {
  /**
   * Serves as the React key, so it must be unique within one list.
   */
  key: string;
  icon: KitIconName;
  title: string;
  meta?: string;
  href: Href;
}

/** A titled list of what belongs to the person. */
export function StuffList({ title, items }: { title: string; items: readonly StuffItem[] }) {
  const router = useWarmRouter();
  // `key` and `href` are taken out first; whatever else an item holds is spread on LineRow, so a
  // new field would arrive there as a prop.
  return (
    <View>
      <SectionHead title={title} />
      <Card kind="list">
        {items.map(({ key, href, ...row }, at) => (
          <Fragment key={key}>
            {at > 0 ? <Hair inset={50} /> : null}
            <LineRow {...row} accent onPress={() => router.push(href)} />
          </Fragment>
        ))}
      </Card>
    </View>
  );
}
