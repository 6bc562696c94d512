/**
 * Guides a creator through proving who they are: a selfie compared with their papers, a code
 * placed in their profile, and credentials that members see as a badge. The groups are separate
 * exports, so each is imported by its own name.
 */
export const manageSafe12 = {
  titleVerification: 'Verification',
  subSafety0: 'Safety · {0}',
  t20TakeASelfie: 'Take a selfie',
  purposeWeMatchIt: 'We compare it with your papers. Nobody else sees it.',
  row1OnAComputer: 'On a computer?',
  row1MetaFinishItOn: 'Take it with your phone',
  actionShowCode: 'Show code',
  actionTakeSelfie: 'Take selfie',
};

/**
 * The code has to stay in the profile text until verification is finished; only then may it be
 * taken out. The registration number sits under its own heading, for finance creators.
 */
export const manageSafe14 = {
  titleVerification: 'Verification',
  subSafety0: 'Safety · {0}',
  purposePutThisCode:
    'Put this code into the text of your profile. You can take it out again once you’re verified.',
  kickYourCode: 'Your code',
  actionCopy: 'Copy',
  labelProfileWithThe: 'Profile with the code',
  helpInstagramYouTubeOr: 'Instagram or YouTube',
  stepForFinanceCreatoSectionS: 'For finance creators',
  labelSEBIRegistrationNumber: 'SEBI registration number',
  helpResearchAnalystsAnd: 'Research analysts and investment advisers',
  actionSendForReview: 'Send for review',
};

/**
 * Withdrawing stops the check but rules nothing out, as the same credential can be sent again.
 */
export const dialogE19 = {
  titleCredentials: 'Credentials',
  subSafety0: 'Safety · {0}',
  purposeProofOfYour: 'Proof of your profession, which members see as a badge.',
  dialogTitleWithdraw0: 'Withdraw {0}?',
  dialogBodyWeStopReviewing: 'We stop checking it. You can send it again at any time.',
  actionWithdraw: 'Withdraw',
  actionKeepIt: 'Keep it',
};
