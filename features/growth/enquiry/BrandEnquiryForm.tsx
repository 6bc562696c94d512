/*
 * Shows a creator's public page for brands and takes an enquiry there. The outer component reads
 * the community for its colours and name and remembers whether the form was sent; the inner one
 * runs useEnquiry and reports back through `onSent`. After that, EnquirySent takes the place of
 * the kit and the form, while the hero stays.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { publicCommunityQuery } from '@/auth/community/publicCommunity';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ToolChips } from '@/kit/choices/ToolChips';
import { FormRow } from '@/kit/fields/FormRow';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { pageX } from '@/kit/theme/sizes';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';

import { EnquirySent } from '../EnquirySent';
import { EnquiryFields, Problem } from './EnquiryFields';
import { BANDS } from './enquiryForm';
import { PageHero } from './PageHero';
import { PageKit } from './PageKit';
import { useEnquiry } from './useEnquiry';

/** A creator's page for brands. Nobody needs an account here. */
export function BrandEnquiryForm({ communityId, onBack }: { communityId: string; onBack?: () => void }) {
  const community = useQuery(publicCommunityQuery(communityId)).data;
  useCommunityTheme(community);
  // Held out here because Form is unmounted once this is true.
  const [isSent, setSent] = useState(false);
  // The page does not wait for the community: the name is empty until it is read, and the form can
  // be filled in meanwhile.
  const creatorName = community?.creator.displayName ?? '';
  return (
    <Screen padded={false}>
      <PageHero communityId={communityId} creatorName={creatorName} onBack={onBack} />
      <View style={styles.body}>
        {isSent ? (
          <EnquirySent creatorName={creatorName} />
        ) : (
          <Stack>
            <PageKit communityId={communityId} />
            <Form communityId={communityId} onSent={() => setSent(true)} />
          </Stack>
        )}
      </View>
    </Screen>
  );
}

/**
 * The chips name their bands in rupees, but `rupees()` takes paise, hence the factor of 100: a
 * band of 500 would go in as 50000. A band without an amount reads as not sure.
 */
function Form({ communityId, onSent }: { communityId: string; onSent: () => void }) {
  const words = useStrings().growth.enquiry;
  // With 'bands', `budget` is the key of the picked band. It is taken out of `form` because
  // EnquiryFields expects an element under that name, not the value; the rest is passed on as it
  // is.
  const { submit, isSending, failure, budget, setBudget, ...form } = useEnquiry(communityId, 'bands', onSent);
  return (
    <Stack>
      <SectionLabel first text={words.title} sub={words.purpose} />
      <EnquiryFields
        {...form}
        budget={
          <FormRow optional label={words.budget}>
            <ToolChips
              variant="radio"
              options={BANDS.map(({ key, rupees: whole }) => ({
                key,
                label: whole ? words.upTo(rupees(whole * 100)) : words.notSure,
              }))}
              isOn={(key) => key === budget}
              onPick={setBudget}
            />
          </FormRow>
        }
      />
      {failure ? <Problem text={failure} /> : null}
      <Button title={words.send} loading={isSending} onPress={submit} />
    </Stack>
  );
}

/**
 * The screen's own padding is off, so the body sets the side margin for what stands below the
 * hero.
 */
const styles = StyleSheet.create({ body: { paddingTop: 16, paddingHorizontal: pageX } });
