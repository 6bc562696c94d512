import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { SectionHead } from '@/kit/page/SectionHead';
import { Row } from '@/kit/rows/Row';
import { useTheme } from '@/kit/theme/useTheme';

export function FindCommunitiesRow({ start = false }: { start?: boolean }) {
  const { c } = useTheme();
  const { final1121Home: words, shell } = useStrings();
  const router = useWarmRouter();
  return (
    <View>
      <SectionHead title={shell.five.findMore} />
      <Card kind="list" divided>
        <Row
          chevron
          leading={<KitIcon name="search" color={c.primary} />}
          title={words.findTitle}
          meta={words.findMeta}
          onPress={() => router.push('/(app)/discover?tab=communities')}
        />
        {start ? (
          <Row
            chevron
            leading={<KitIcon name="plus" color={c.primary} />}
            title={words.startOwn}
            onPress={() => router.push('/(app)/create-community')}
          />
        ) : null}
      </Card>
    </View>
  );
}
