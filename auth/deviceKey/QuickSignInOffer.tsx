import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ApiError } from '@/core/api/ApiError';
import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';
import { Button } from '@/kit/buttons/Button';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { Hair } from '@/kit/rows/Hair';
import { KitIcon } from '@/kit/icons/KitIcon';
import { KitTile } from '@/kit/cards/KitTile';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { Sheet } from '@/kit/sheet/Sheet';
import { showToast } from '@/kit/dialogs/showToast';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { alreadyAsked, markAsked } from './askedAccounts';
import { enableQuickSignIn, quickKind, quickSupported } from './quickSignIn';
import { useQuickSignIn } from './useQuickSignIn';

/** After a sign-in, once for each account: should this phone do it by itself next time? */
export function QuickSignInOffer({ preview = false }: { preview?: boolean }) {
  const { quickSignIn: texts } = useStrings();
  const account = useAuth((auth) => auth.session?.account);
  const { card, offerFor, clearOffer } = useQuickSignIn();
  const [open, setOpen] = useState(preview);
  const [busy, setBusy] = useState(false);
  const [failed, setFailed] = useState(false);
  const kind = quickKind();
  const word = texts.word[kind];
  const icon = kind === 'face' ? 'face' : 'finger';

  const accountId = account?.id;
  useEffect(() => {
    if (!offerFor || offerFor !== accountId) return undefined;
    if (!quickSupported() || card?.accountId === accountId) {
      clearOffer();
      return undefined;
    }
    let changed = false;
    void alreadyAsked(accountId).then((asked) => {
      if (changed) return;
      if (asked) clearOffer();
      else setOpen(true);
    });
    return () => {
      changed = true;
    };
  }, [offerFor, accountId, card, clearOffer]);

  const close = () => {
    setOpen(false);
    clearOffer();
    if (accountId) void markAsked(accountId);
  };
  const turnOn = async () => {
    if (!account) return;
    setBusy(true);
    try {
      const outcome = await enableQuickSignIn(account, texts.enablePrompt);
      if (outcome === 'unavailable') setFailed(true);
      if (outcome === 'on') showToast(texts.turnedOn(word), { icon: 'check', tone: 'done' });
      if (outcome !== 'cancelled') close();
    } catch (error) {
      close();
      if (error instanceof ApiError) setFailed(true);
    }
    setBusy(false);
  };
  const rows = [
    { line: texts.offerNeverLeaves(word), meta: texts.offerNeverLeavesMeta },
    { line: texts.offerOnlyThis, meta: texts.offerOnlyThisMeta },
    { line: texts.offerOff, meta: texts.offerOffMeta(word) },
  ];
  return (
    <>
      <Sheet open={open} closeButton={false} onClose={close}>
        <View style={styles.content}>
          <KitTile icon={icon} art="blue" size={52} />
          <Text role="heading" variant="t20">
            {texts.offerTitle(word)}
          </Text>
          <Body>{texts.offerBody(word)}</Body>
          <View style={styles.rows}>
            {rows.map((row, at) => (
              <View key={row.line}>
                {at > 0 ? <Hair inset={34} /> : null}
                <PromiseRow {...row} />
              </View>
            ))}
          </View>
          <ButtonStack>
            <Button title={texts.use(word)} kitIcon={icon} loading={busy} onPress={() => void turnOn()} />
            <Button variant="quiet" title={texts.notNow} onPress={close} />
          </ButtonStack>
        </View>
      </Sheet>
      <ModalDialog open={failed} title={texts.couldNot} onClose={() => setFailed(false)}>
        <Button title={texts.ok} onPress={() => setFailed(false)} />
      </ModalDialog>
    </>
  );
}

function Body({ children }: { children: string }) {
  const { c } = useTheme();
  return <Text style={[typeStyle('body'), { color: c.ink2 }]}>{children}</Text>;
}

function PromiseRow({ line, meta }: { line: string; meta: string }) {
  const { c } = useTheme();
  return (
    <View style={styles.row}>
      <KitIcon name="check" size={22} color={c.mint.ink} />
      <View style={styles.words}>
        <Text style={[typeStyle('row'), { color: c.ink }]}>{line}</Text>
        <Text style={[typeStyle('meta'), { color: c.meta }]}>{meta}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14 },
  rows: { marginBottom: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
