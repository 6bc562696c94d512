/*
 * Takes an enquiry to a creator from within the app. It shares useEnquiry, EnquiryFields and
 * PageKit with the public form, but the budget is typed as an amount and the GSTIN field is
 * switched on. The send button sits in the screen's bar, apart from the fields, and submits the
 * state of the same hook. Once sent, the person is taken to the community's messages and sees no
 * thanks in place.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { publicCommunityQuery } from '@/auth/community/publicCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Stack } from '@/kit/page/Stack';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { EnquiryFields, Problem } from './EnquiryFields';
import { PageKit } from './PageKit';
import { useEnquiry } from './useEnquiry';

/** For somebody of a brand who is in the app: with an exact budget and the GST number for the invoice. */
export function CommunityEnquiry({ communityId }: { communityId: string }) {
  const router = useRouter();
  const {
    growth: { enquiry: words },
    work,
  } = useStrings();
  // Undefined until read. The subtitle and the purpose line allow for that, so the form is usable
  // from the start.
  const community = useQuery(publicCommunityQuery(communityId)).data;
  useCommunityTheme(community);
  // With 'rupees', `budget` is the text of MoneyInput and not a band's key; it is kept out of
  // `form` so that the element passed as `budget` is the only one. `replace` takes this screen out
  // of the history, so going back from the messages does not lead to a form that was already sent.
  const { submit, isSending, failure, budget, setBudget, ...form } = useEnquiry(communityId, 'rupees', () =>
    router.replace(toHref(`/community/${communityId}/dm?tab=work&sent=1`)),
  );
  return (
    <ActionScreen
      top={
        <SubTop
          maxWidth={ONE_COLUMN_MAX}
          title={words.forBrands}
          subtitle={community?.name}
          onBack={() => goBack(router)}
        />
      }
      bar={<Button title={words.send} loading={isSending} onPress={submit} />}
    >
      <Stack style={{ paddingTop: 12 }}>
        <PurposeLine text={work.purpose(community?.creator.displayName)} />
        <EnquiryFields
          {...form}
          withGstin
          budget={
            <FormRow optional label={words.budget}>
              <MoneyInput aria-label={words.budget} value={budget} onChangeText={setBudget} />
            </FormRow>
          }
        />
        {failure ? <Problem text={failure} /> : null}
        <PageKit communityId={communityId} />
      </Stack>
    </ActionScreen>
  );
}
