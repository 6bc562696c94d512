/**
 * Collects the wording of several screens in one object, one group for each, with functions where
 * a count, price or name belongs in the text. SIZES is a lookup table whose order decides which
 * index means which word, so moving an entry changes the text shown for an existing index.
 */
const SIZES = ['smallest', 'smaller', 'default', 'large', 'largest'];

export const simpleB = {
  s11: { purpose: 'How your community looks to members.', changeCover: 'Change cover' },
  s12: { heading: (count: number) => `Members · ${count}` },
  s18: { purpose: 'Your orders, and where each one is.' },
  s20: {
    purpose: 'Pick a time that suits you.',
    sub: (length: string, price: string) => `${length} call · ${price}`,
    payLine: (hours: number) =>
      `Free cancellation until ${hours} hours before. Money goes back the way you paid.`,
    // Since || replaces an empty string as well as null and undefined, a blank zone also reads
    // "India time".
    timesOpen: (count: number, zone: string | null | undefined) =>
      `· ${count === 1 ? '1 time open' : `${count} times open`} · ${zone || 'India time'}`,
  },
  s14: {
    sub: 'Your account and this app',
    purpose: 'Everything about you, in one place.',
    // Null or undefined falls back to index 2, "default", while 0 still gives "smallest" because
    // ?? keeps it. Index 4 gives "largest"; index 5 finds nothing and ends at "default" too.
    appearanceMeta: (mode: string, sizeIndex: number | null | undefined) =>
      `${mode} · ${SIZES[sizeIndex ?? 2] ?? 'default'} text size`,
    security: 'Security',
    securityMeta: 'Password, quick sign-in, your devices',
  },
  s13: {
    purpose: 'Name, who can post, and who can join.',
    whoCanJoin: 'Who can join',
    fromWebsite: 'From your website',
    joinOpen: (community: string) => `Anyone in ${community} can join.`,
    joinLink: 'Anyone with the link can join.',
    joinApproval: 'You approve each person who asks.',
    joinInvite: 'Only people you invite can join.',
    joinSynced: 'People are added from your website or plan.',
    membersCanPostMeta: 'Off: only admins post',
    holdMeta: 'You approve them first',
    hideMeta: 'Members see “Member 4821”',
    safety: 'Safety',
    membersRow: 'Members',
    people: 'People',
    peopleMeta: (count: number) => (count === 1 ? '1 admin' : `${count} admins`),
    aboutPlaceholder: 'Tips and news from your community',
    // Each count picks its own plural, so 5 and 1 give "5 members · 1 admin".
    membersMeta: (members: number, admins: number) =>
      `${members} ${members === 1 ? 'member' : 'members'} · ${admins} ${admins === 1 ? 'admin' : 'admins'}`,
    moreOptions: 'More options',
    moreMeta: 'Ends on, member limit, auto-pin, profile, invites',
  },
};
