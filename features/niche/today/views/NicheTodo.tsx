/*
 * Draws a short list of waiting work under a heading. The rows come ready made from the hook
 * beside this view, and pressing a row or its button pushes the same href.
 */
import { View } from 'react-native';

import type { NicheKey } from '@/contract/niche';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';

import { Meta } from './sheetParts';
import { useNicheTodo } from './useNicheTodo';

/** The first two things that wait for the team. */
export function NicheTodo({ communityId, niche }: { communityId: string; niche: NicheKey | null }) {
  const { heading } = useStrings().nicheA.today.todo;
  const router = useWarmRouter();
  // Cut before the heading is made, so the heading counts the rows shown, one or two, and not all
  // that waits.
  const rows = useNicheTodo(communityId, niche).slice(0, 2);
  // Without this the heading would stand over an empty card.
  if (!rows.length) return null;
  return (
    <View>
      <SectionLabel first text={heading(rows.length)} />
      <Card kind="list">
        {rows.map(({ key, icon, tone, title, meta, act, href }) => (
          <Row
            key={key}
            wrap
            leading={<KitTile icon={icon} tone={tone} />}
            title={title}
            meta={<Meta lines={1}>{meta}</Meta>}
            right={<Button variant="mini" title={act} onPress={() => router.push(href)} />}
            onPress={() => router.push(href)}
          />
        ))}
      </Card>
    </View>
  );
}
