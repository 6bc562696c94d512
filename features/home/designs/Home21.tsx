import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignRow } from '@/kit/design/DesignRow';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Row } from '@/kit/rows/Row';
import { useTheme } from '@/kit/theme/useTheme';
import { TabTop } from '@/kit/top/TabTop';

import { type HomeListProps, HomeListSection, type HomeRowProps, plainRowOf } from './HomeListSection';

interface HeaderProps {
  onHeaderSearch: () => void;
  onHeaderBell: () => void;
}

interface BannerProps extends DesignButtons<'onTryAgain'> {
  /** Says when the page was saved. */
  m: string;
  onBanner?: () => void;
}

export function Home21Header({ onHeaderSearch, onHeaderBell }: HeaderProps) {
  const words = useStrings().convHome.home21;
  const buttons = (
    <>
      <TopButton kitIcon="search" label={words.labelSearch} onPress={onHeaderSearch} />
      <TopButton kitIcon="bell" label={words.labelNotifications} onPress={onHeaderBell} />
    </>
  );
  return <TabTop title={words.titleHome} right={buttons} />;
}

export function Home21Block2(props: BannerProps) {
  const { c } = useTheme();
  const words = useStrings().convHome.home21;
  return (
    <Card kind="list" style={{ marginBottom: 12 }}>
      <Row
        leading={<KitIcon name="alert" size="s" color={c.danger} />}
        title={words.divCouldnTRefresh}
        meta={props.m}
        right={
          <Button
            variant="mini"
            miniTone="soft"
            title={words.actionTryAgain}
            {...buttonOf(props, 'onTryAgain')}
          />
        }
        onPress={props.onBanner}
      />
    </Card>
  );
}

export const Home21Row = ({ it, onOpen, onAction, ...look }: HomeRowProps) => (
  <DesignRow
    {...look}
    row={plainRowOf(it)}
    onOpen={onOpen && (() => onOpen(it))}
    onAction={onAction && (() => onAction(it))}
  />
);

export const Home21Section1 = (props: HomeListProps) => <HomeListSection {...props} Item={Home21Row} />;

export function Home21Note() {
  const words = useStrings().convHome.home21;
  return <Note kitIcon="info" text={words.noteNewPostsCounts} style={{ marginTop: 12 }} />;
}

/** Home as it was last saved, while it cannot be refreshed. */
export const Home21 = (props: HeaderProps & BannerProps & HomeListProps) => (
  <View>
    <Home21Header {...props} />
    <Home21Block2 {...props} />
    <Home21Section1 {...props} />
    <Home21Note />
  </View>
);
