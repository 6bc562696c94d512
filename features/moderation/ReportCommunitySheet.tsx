/*
 * Lets somebody pick one reason from a list of tiles and sends it as a report about the community.
 * The picked key lives in `reason`, is turned into a category on sending, and goes through
 * communityReport, which builds the body, to fileReport. Picking impersonation opens a field for
 * the real creator's handle. The sheet closes itself only once the report has arrived; a failure
 * shows above the button and keeps what was picked and typed.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { reportCategoryOf } from '@/core/prefetch/reportCategoryOf';
import { useMutation } from '@/core/writes/useMutation';
import { fileReport } from './reports';
import { useTellReported } from './useTellReported';
import { Button } from '@/kit/buttons/Button';
import { SelectTile } from '@/kit/choices/SelectTile';
import { TextField } from '@/kit/fields/TextField';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';

import { communityReport } from './communityReport';

/**
 * Counts all that is typed, so a leading @ takes one of the 40.
 */
const HANDLE_LETTERS = 40;

interface ReportCommunitySheetProps {
  communityId: string;
  open: boolean;
  onClose: () => void;
  /** Chosen when it opens. */
  category?: string;
  /** The page that is reported: it is not its own original. */
  pageHandle?: string;
}

/** Tells the platform what is wrong with a whole community. */
export function ReportCommunitySheet({
  communityId,
  open,
  onClose,
  category: first,
  pageHandle,
}: ReportCommunitySheetProps) {
  const client = useQueryClient();
  const { communityAbout, postActs } = useStrings();
  const words = communityAbout.report;
  const explain = useErrorText();
  const tell = useTellReported();
  // The key of a tile, not yet the platform's category. While it is null, nothing is sent.
  const [reason, setReason] = useState<string | null>(first ?? null);
  const [handle, setHandle] = useState('');
  // The button passes what reportCategoryOf gives for the tile's key, or the key itself where that
  // gives nothing.
  const { mutate, isPending, error } = useMutation({
    mutationFn: (category: string) =>
      fileReport(client, communityReport(communityId, category, handle, pageHandle)),
    networkMode: 'always',
    // `category` is what was sent, not the tile's key. The fields are set back by hand, because a
    // closed sheet may stay mounted and would keep them for the next report.
    onSuccess(reportId, category) {
      onClose();
      setReason(first ?? null);
      setHandle('');
      tell(category === 'child_safety', reportId);
    },
  });
  // One radio of the group. The impersonation tile is drawn apart from the others, since its
  // handle field has to follow right below it.
  const tile = (key: string, { label, meta }: { label: string; meta: string }) => (
    <SelectTile
      key={key}
      selected={key === reason}
      title={label}
      subtitle={meta}
      onPress={() => setReason(key)}
    />
  );
  return (
    <Sheet
      tall
      open={open}
      onClose={onClose}
      title={words.title}
      subtitle={words.body}
      footer={
        <View style={styles.stack}>
          {error ? (
            <Text role="alert" variant="caption" tone="danger">
              {explain(error)}
            </Text>
          ) : null}
          <Button
            title={words.send}
            loading={isPending}
            whyNot={!reason && words.pickFirst}
            onPress={() => reason && mutate(reportCategoryOf(reason) ?? reason)}
          />
        </View>
      }
    >
      <View role="radiogroup" style={styles.stack}>
        {tile('impersonation', words.impersonation)}
        {reason === 'impersonation' ? (
          <TextField
            label={words.handle}
            hint={words.handleHint}
            placeholder="@"
            value={handle}
            onChangeText={setHandle}
            autoCapitalize="none"
            autoCorrect={false}
            maxLength={HANDLE_LETTERS}
          />
        ) : null}
        {Object.entries(postActs.reasons).map(([key, said]) => tile(key, said))}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ stack: { gap: 8 } });
