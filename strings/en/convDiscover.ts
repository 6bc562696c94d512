/**
 * Covers what people meet when they open a shared link: a certificate check, a preview for
 * somebody outside the community, a link that can't be opened and a short opening screen. The
 * texts in buyLearn15 state outright that the certificate is real, so they fit only once the check
 * has succeeded. mFreeStarts says nothing about a price, despite its key.
 */
export const convDiscover = {
  buyLearn15: {
    labelClose: 'Close',
    titleCertificateCheck: 'Certificate check',
    labelShare: 'Share',
    purposeAnyoneCanOpen: 'Anyone can open this page to check a certificate.',
    emptyTitleThisCertificateIs: 'This certificate is real',
    emptyBodyZelmoraIssuedIt: 'zelmora issued it when the course was finished.',
    labelGivenTo: 'Given to',
    labelCourse: 'Course',
    labelFinished: 'Finished',
    labelCertificateID: 'Certificate ID',
    actionSeeTheCourse: 'See the course',
  },
  share18: {
    labelShare: 'Share',
    mFreeStarts: 'Starts {0} · {1}',
    noteYouReNotIn: 'You’re not in this community yet. Joining takes a tap.',
  },
  share19: {
    emptyTitleYouCanTOpen: 'You can’t open this link',
    emptyActionReadWhy: 'Read why',
    emptyActionAskForA: 'Ask for a review',
    noteAReviewGoes: 'A review goes to the zelmora team, not to the community.',
  },
  share21: {
    labelClose: 'Close',
    mOpening0: 'Opening {0}',
  },
};
