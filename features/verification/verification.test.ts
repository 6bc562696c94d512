import { manageTab } from '@/strings/en/manageTab';

import { credentialBody } from './credentials/credentialForm';
import { verificationState } from './list/GetVerifiedList';
import { reviewSteps } from './list/ReviewView';
import { maskAccount } from './maskAccount';
import { proofFromLink, socialProofOf } from './socialProof';
import { stepResult } from './stepResult';
import { useVerificationDraft } from './useVerificationDraft';
import { submissionOf } from './useVerifySubmit';

const { draft: empty } = useVerificationDraft.getState();
const record = { canSell: false, socialProofCode: 'zm-1', legalName: 'Vikram Shah' };
const linked = (provider: string, handle: string) => ({
  id: '1',
  provider,
  handle,
  status: 'connected',
  followers: null,
  lastError: null,
});

test.each([
  ['instagram.com/meera.runs', 'instagram', 'meera.runs', 'https://instagram.com/meera.runs'],
  [
    ' HTTPS://www.YouTube.com/@meeramaths/videos',
    'youtube',
    'meeramaths',
    'HTTPS://www.YouTube.com/@meeramaths/videos',
  ],
  ['m.youtube.com/watch?v=1', 'youtube', 'watch', 'https://m.youtube.com/watch?v=1'],
])('the profile of %s', (link, platform, handle, url) =>
  expect(proofFromLink(link)).toEqual({ platform, handle, url }),
);

test.each(['', '  ', 'example.com/meera', 'instagram.com/', 'notinstagram.com/meera'])(
  'no profile: "%s"',
  (link) => expect(proofFromLink(link)).toBeNull(),
);

test('a typed profile goes before a linked one, and only two platforms prove anything', () => {
  const account = linked('youtube', '@ledger');
  const typed = { ...empty, handle: 'vikram', url: 'https://instagram.com/vikram' };
  expect(socialProofOf(typed, account)).toMatchObject({ platform: 'instagram', handle: 'vikram' });
  expect(socialProofOf(empty, account)).toEqual({
    platform: 'youtube',
    handle: '@ledger',
    url: 'https://youtube.com/@ledger',
  });
  expect(socialProofOf(empty, linked('linkedin', 'ledger'))).toBeNull();
});

test.each([
  [{ digilocker: 'pass', pan: 'failed' }, 'fail'],
  [{ pan: 'pass' }, 'pass'],
  [{ digilocker: 'pass', pan: 'pending' }, 'open'],
  [undefined, 'open'],
])('the identity step by its checks %j', (checks, outcome) => {
  const results = checks && Object.entries(checks).map(([check, status]) => [check, { status }]);
  expect(stepResult(results && Object.fromEntries(results), 'identity')).toBe(outcome);
});

test('masks a long number alone', () =>
  expect(['1234 5678 9012', '90 12'].map(maskAccount)).toEqual(['•••• •••• 9012', '9012']));

test('sends the numbers in capitals, and nothing while a step is open', () => {
  const draft = {
    ...empty,
    legalName: 'Vikram Shah',
    pan: 'abcde1234f',
    dob: '1988-04-02',
    selfie: { uri: '', assetId: 's1' },
    accountNumber: '1234 5678 9012',
    ifsc: 'hdfc0000128',
    holder: 'Vikram Shah',
  };
  expect(submissionOf(draft, undefined, record)).toBeNull();
  const body = submissionOf(draft, linked('instagram', 'ledger'), record);
  expect(body).toMatchObject({
    pan: 'ABCDE1234F',
    bank: { accountNumber: '1234 5678 9012', ifsc: 'HDFC0000128' },
    socialProof: { code: 'zm-1' },
  });
  expect(body).not.toHaveProperty('sebiRegistrationNo');
});

test.each([
  [{ status: 'pending', submission: { status: 'needs_resubmission' } }, 'review'],
  [{ status: 'rejected' }, 'redo'],
  [{ submission: { status: 'needs_resubmission' } }, 'redo'],
  [{}, 'todo'],
])('%j is shown as %s', (now, state) => expect(verificationState({ ...record, ...now })).toBe(state));

test('the review names what passed, what is checked now and what comes', () => {
  const checks = {
    pan: { status: 'pass' },
    bank_penny_drop: { status: 'pass' },
    social_ownership: { status: 'pass', detail: 'youtube:@ledger' },
  };
  const words = manageTab.verify;
  const sent = { ...record, panLast4: '234F', submission: { status: 'pending', checks } };
  expect(reviewSteps(sent, words, null).map(({ state, meta }) => [state, meta])).toEqual([
    ['done', words.passedPan('234F', 'Vikram Shah')],
    ['now', words.meta.selfie],
    ['done', words.passed.bank],
    ['done', words.checking('youtube.com/@ledger')],
    ['next', words.verifiedMeta],
  ]);
});

test('a credential leaves out what was not given', () => {
  const text = {
    type: 'dietitian' as const,
    number: ' 12345 ',
    holderName: ' Meera Iyer ',
    givenBy: ' X ',
    issuedYear: '',
    validUntil: '',
  };
  expect(credentialBody(text, { id: 'u1', name: 'paper.pdf' })).toEqual({
    type: 'dietitian',
    number: '12345',
    holderName: 'Meera Iyer',
    uploadId: 'u1',
  });
});
