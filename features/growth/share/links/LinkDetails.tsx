/*
 * Shows one invite link in a sheet, with its figures, address, message and end date, and the
 * buttons to copy, share, preview or turn it off. The outer component only opens and titles the
 * sheet; the inner one is mounted while there is a link, and so starts with fresh state at each
 * opening. Turning a link off writes the server's answer into the cached list of links, from which
 * a parent reading that list passes the changed link back in.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { InviteLink } from '@/contract/links';
import { platformTime } from '@/core/clock/platformTime';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { linksQuery } from '@/core/queries/administration';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { StatTiles } from '@/kit/cards/StatTiles';
import { showToast } from '@/kit/dialogs/showToast';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';
import { shownUrl } from '@/shell/menu/linkPage';
import { grouped } from '@/strings/grouped';

import { previewLink } from '../../link-page/previewLink';
import { useCopy } from '../../link-page/useCopy';
import { addressOf, turnOffLink } from './inviteLinks';

interface LinkDetailsProps {
  communityId: string;
  /**
   * Also serves as the open flag: undefined closes the sheet and unmounts its content.
   */
  link: InviteLink | undefined;
  nameOf: (link: InviteLink) => string;
  onClose: () => void;
}

/** One link: its figures, and all that can be done with it. */
export function LinkDetails({ communityId, link, nameOf, onClose }: LinkDetailsProps) {
  const { linksPage: words, linkPage } = useStrings();
  return (
    <Sheet
      open={!!link}
      onClose={onClose}
      title={link ? nameOf(link) : words.title}
      subtitle={link?.revokedAt ? words.turnedOff : undefined}
    >
      {link ? <Details communityId={communityId} link={link} words={words} copied={linkPage} /> : null}
    </Sheet>
  );
}

/**
 * Taken from the hook's return type, so the props below follow the string tables without a second
 * definition.
 */
type Words = ReturnType<typeof useStrings>;

interface DetailsProps {
  communityId: string;
  link: InviteLink;
  words: Words['linksPage'];
  copied: Words['linkPage'];
}

/**
 * A link tied to an item counts purchases in its second tile, one without an item counts joins.
 * Once revokedAt is set, the address turns grey and the end date and all buttons disappear, so a
 * link that is off can only be read.
 */
function Details({ communityId, link, words, copied: copyWords }: DetailsProps) {
  const { c } = useTheme();
  const client = useQueryClient();
  const [copied, copy] = useCopy();
  // The clock is read once, when the sheet's content mounts, so the wording does not flip between
  // renders. A link ending an hour after that moment reads as running until its date, one that
  // ended an hour before reads as ended, and so does one ending at that very moment.
  const [opened] = useState(() => platformTime());
  // The same address is copied, shared and previewed; only the text on the page goes through
  // shownUrl. When sharing, the standard message steps in only for a null or undefined one, and a
  // rejected share is dropped without a toast.
  const url = addressOf(link);
  const turnOff = useMutation({
    mutationFn: () => turnOffLink(communityId, link.id),
    // Swaps the one entry with the same id and keeps the order of the list. Without a cached list
    // nothing is written.
    onSuccess: (changed) =>
      client.setQueryData(linksQuery(communityId).queryKey, (links) =>
        links?.map((each) => (each.id === changed.id ? changed : each)),
      ),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  // The request starts only from the destructive button; the keep button has no handler and
  // changes nothing.
  const ask = () =>
    showAlert(words.turnOffTitle, words.turnOffBody, [
      { text: words.keep, style: 'cancel' },
      { text: words.turnOff, style: 'destructive', onPress: () => turnOff.mutate() },
    ]);
  return (
    <View style={styles.page}>
      <StatTiles
        centred
        stats={[
          { label: words.openedStat, value: grouped(link.opens) },
          link.item
            ? { label: words.boughtStat, value: grouped(link.bought) }
            : { label: words.joinedStat, value: grouped(link.uses) },
        ]}
      />
      <Text selectable style={[typeStyle('body'), { color: link.revokedAt ? c.meta : c.ink }]}>
        {shownUrl(url)}
      </Text>
      {link.message ? <Text style={[typeStyle('meta'), { color: c.meta }]}>{link.message}</Text> : null}
      {link.expiresAt && !link.revokedAt ? (
        <Text style={[typeStyle('meta'), { color: c.meta }]}>
          {(Date.parse(link.expiresAt) > opened ? words.until : words.ended)(shortDate(link.expiresAt))}
        </Text>
      ) : null}
      {link.revokedAt ? null : (
        <>
          <ButtonRow>
            <Button
              variant="secondary"
              kitIcon={copied ? 'check' : 'copy'}
              title={copied ? copyWords.copied : copyWords.copy}
              onPress={() => void copy(url)}
            />
            <Button
              kitIcon="shareArrow"
              title={copyWords.share}
              onPress={() =>
                void shareOrCopy({ message: link.message ?? words.message, url }).catch(() => undefined)
              }
            />
          </ButtonRow>
          <Button
            variant="secondary"
            kitIcon="eye"
            title={words.preview}
            onPress={() => previewLink(url, c.sheet)}
          />
          <Button variant="quiet" title={words.turnOff} loading={turnOff.isPending} onPress={ask} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: 14, paddingBottom: 16 } });
