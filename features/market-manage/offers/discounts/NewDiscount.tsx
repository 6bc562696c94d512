/*
 * Holds the form for a new discount, checks it and sends it as a coupon. The three field groups
 * share one form object; each render derives the problems from it, and saving either names the
 * first problem or turns the form into a request body. The request goes through createOnce, which
 * is given the means to recognise a coupon among those the server lists. On success the coupon is
 * put into the cached list, the leave guard is released and the page goes back to the discounts
 * tab.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import type { NewCoupon } from '@/contract/market';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { appendItem } from '@/core/cache/listEdits';
import { useStrings } from '@/core/locale/useStrings';
import { couponsQuery } from '@/core/queries/market';
import { sameValue } from '@/core/writes/sameValue';
import { useMutation } from '@/core/writes/useMutation';
import { createOnce } from '@/features/selling/createOnce';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure, saveErrorText } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Text } from '@/kit/text/Text';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { couponValue } from '../../frame/shopWords';
import { archiveCoupon } from '../../frame/useArchiveCoupon';
import { DiscountLimits, DiscountValue } from './DiscountFields';
import { discountBody, type DiscountFieldsProps, discountProblems, EMPTY_DISCOUNT } from './discountForm';
import { DiscountScope } from './DiscountScope';

/**
 * Compares ends as instants, since one moment can be written in several ways: 18:29:59Z and
 * 18:29:59.000Z on the same day are equal here. A null end stays null.
 */
const endOf = ({ validTill }: Pick<NewCoupon, 'validTill'>) => validTill && Date.parse(validTill);

export function NewDiscount({ communityId }: { communityId: string }) {
  const router = useRouter();
  const client = useQueryClient();
  const { discountForm: words, forms } = useStrings();
  const [form, setForm] = useState(EMPTY_DISCOUNT);
  const [tried, setTried] = useState(false);
  const guard = useLeaveGuard(form);
  // Worked out anew on each render, so it is never behind the form. It feeds the value on the
  // button, the decision in save and the errors beside the fields.
  const problems = discountProblems(form);
  // The initialiser runs once per mount, so repeated presses and retries share one createOnce and
  // whatever it remembers. A staleTime of 0 makes fetchQuery ask the server instead of answering
  // from the cache, which could lack a coupon made a moment ago.
  const [once] = useState(() =>
    createOnce(async () => client.fetchQuery({ ...couponsQuery(communityId), staleTime: 0 })),
  );
  const create = useMutation({
    mutationFn: (body: NewCoupon) =>
      once({
        create: () =>
          answerOf(
            api.POST('/v1/communities/{communityId}/market/manage/coupons', {
              params: { path: { communityId } },
              body,
            }),
          ),
        // Lays the body over the coupon and asks whether that changed anything: a body value of 13
        // over a coupon value of 10 does, so that one is no match. Fields that only the server
        // adds cannot spoil the comparison. The coupon's own validTill is put back because the
        // ends were already compared as instants.
        isIt: (coupon) =>
          endOf(coupon) === endOf(body) &&
          sameValue({ ...coupon, ...body, validTill: coupon.validTill }, coupon),
        // A code is taken by then, and says so.
        sent: body.kind === 'automatic' ? body : undefined,
        // Archives automatic discounts only; for a coupon with a code it resolves to false and
        // touches nothing.
        takeBack: async ({ id, kind }) => kind === 'automatic' && archiveCoupon(communityId, id, true),
      }),
    // The new coupon is in the cached list at once, and the refetch then replaces it with the
    // server's list. That refetch is not waited for.
    onSuccess(coupon) {
      const { queryKey } = couponsQuery(communityId);
      appendItem(client, queryKey, coupon);
      void client.invalidateQueries({ queryKey });
    },
  });
  // The failure report gets a retry that sends this same body again, not one rebuilt from the
  // form.
  const send = (body: NewCoupon) =>
    create.mutate(body, {
      // The guard is released before going back, because the form still differs from its start and
      // leaving would otherwise count as dropping changes.
      onSuccess() {
        guard.release();
        showToast(words.created, { icon: 'check' });
        goBack(router, toHref(`/community/${communityId}/market/manage?tab=discounts`));
      },
      onError: (error) => reportSaveFailure(error, forms, () => send(body)),
    });
  // Who takes a percent for rupees gives everything away.
  const worth = problems.some((each) => each === 'percent' || each === 'amount')
    ? null
    : couponValue(discountBody(form));
  // From the first press on, fields show their errors. The toast names just the first problem,
  // which is the topmost in the form because the problems come in its order.
  const save = () => {
    setTried(true);
    if (problems[0]) showToast(words.problems[problems[0]], { icon: 'info' });
    else send(discountBody(form));
  };
  const fields: DiscountFieldsProps = {
    form,
    // Merges into the newest state, so two changes made before the next render both survive.
    set: (change) => setForm((now) => ({ ...now, ...change })),
    // Silent until a save was tried; after that an error disappears as soon as its field is put
    // right.
    errorOf: (problem) => (tried && problems.includes(problem) ? words.problems[problem] : null),
  };
  return (
    <ManagePage
      title={words.title}
      communityId={communityId}
      purpose={words.purpose}
      footer={
        <ActionBar>
          <Button title={words.create(worth)} loading={create.isPending} onPress={save} />
        </ActionBar>
      }
    >
      <View style={{ gap: 12 }}>
        <DiscountValue {...fields} />
        <DiscountScope communityId={communityId} {...fields} />
        <DiscountLimits {...fields} />
        {create.error ? (
          <Text role="alert" tone="danger">
            {saveErrorText(create.error, forms)}
          </Text>
        ) : null}
      </View>
    </ManagePage>
  );
}
