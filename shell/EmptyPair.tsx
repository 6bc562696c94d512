import { StyleSheet } from 'react-native';

import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { EmptyState } from '@/kit/states/EmptyState';
import type { KitIconName } from '@/kit/icons/kitIcons';

interface EmptyPairProps {
  kitIcon?: KitIconName;
  title: string;
  body?: string;
  /** The main way on; without it no button is shown. */
  first?: string;
  onFirst?: () => void;
  second?: string;
  onSecond?: () => void;
}

/** An empty or failed state on a card, with up to two ways on. */
export function EmptyPair({ kitIcon, title, body, first, onFirst, second, onSecond }: EmptyPairProps) {
  return (
    <Card style={styles.card}>
      <EmptyState bare flush icon="compass" kitIcon={kitIcon} title={title} body={body} />
      {first && onFirst ? (
        <ButtonRow>
          {second && onSecond ? (
            <Button small title={second} variant="secondary" on="card" onPress={onSecond} />
          ) : null}
          <Button small title={first} onPress={onFirst} />
        </ButtonRow>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { padding: 20, gap: 18 } });
