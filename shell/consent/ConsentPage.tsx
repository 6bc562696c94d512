import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ConsentDocument } from '@/contract/consent';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { openInBrowser } from '@/device/links/openInBrowser';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { ModalWindow } from '@/kit/dialogs/ModalWindow';
import { Row } from '@/kit/rows/Row';
import { Screen } from '@/kit/page/Screen';
import { ScreenTitle } from '@/kit/top/ScreenTitle';
import { Text } from '@/kit/text/Text';

import { legalDate, legalUrl, markOf, metaOf, titleOf } from './consentDocuments';

interface ConsentPageProps {
  documents: ConsentDocument[];
  /** The person has accepted nothing before. */
  isFirst: boolean;
  /** Until then it can wait. */
  deadline: string | null;
  sending: boolean;
  problem?: string;
  onAccept: () => void;
  onLater?: () => void;
  onSignOut: () => void;
}

/** Covers the app until the person has answered. */
export function ConsentPage(props: ConsentPageProps) {
  const { onLater } = props;
  return (
    <ModalWindow open isPage animation="fade" onClose={() => onLater?.()}>
      <Page {...props} />
    </ModalWindow>
  );
}

function Page({
  documents,
  isFirst,
  deadline,
  sending,
  problem,
  onAccept,
  onLater,
  onSignOut,
}: ConsentPageProps) {
  const { consent, shell } = useStrings();
  const locale = useLocale();
  const { top } = useSafeAreaInsets();
  const answers = (
    <ActionBar>
      <ButtonStack>
        {problem ? (
          <Text tone="danger" role="alert" style={styles.problem}>
            {problem}
          </Text>
        ) : null}
        <Button title={consent.accept} loading={sending} onPress={onAccept} />
        {onLater ? <Button title={consent.later} variant="quiet" onPress={onLater} /> : null}
        <Button title={consent.signOut} variant="quiet" onPress={onSignOut} />
      </ButtonStack>
    </ActionBar>
  );
  return (
    <Screen footer={answers} blooms={false} style={{ paddingTop: top + 48 }}>
      <ScreenTitle
        text={isFirst ? consent.firstTitle : consent.changedTitle}
        accent={isFirst ? consent.firstAccent : consent.changedAccent}
        oneLine={false}
      />
      <Text tone="muted" style={styles.body}>
        {isFirst ? consent.firstBody : consent.changedBody}
      </Text>
      <Card kind="list" divided>
        {documents.map((document) => (
          <Row
            key={document.key}
            role="link"
            chevron
            leading={<KitTile {...markOf(document.key)} />}
            title={titleOf(document, locale)}
            meta={metaOf(document, isFirst, shell.edge)}
            onPress={() => void openInBrowser(legalUrl(document.url, locale))}
          />
        ))}
        {deadline ? (
          <Row
            leading={<KitTile icon="clock" tone="gold" />}
            title={consent.neededFrom(legalDate(deadline))}
          />
        ) : null}
      </Card>
      <View style={styles.end} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  body: { marginTop: 10, marginBottom: 24 },
  problem: { textAlign: 'center' },
  end: { height: 24 },
});
