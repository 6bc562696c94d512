import { roles } from './community/roles';

export const p17Members = {
  roll: {
    team: 'Team',
    explainTeam: 'You and the people who help you run this community, with their role.',
    role: roles,
  },
  select: {
    start: 'Select',
    cancel: 'Cancel',
    hint: 'Tap members to pick them. You and the owner cannot be picked.',
    picked: (count: number) => (count === 1 ? '1 member picked' : `${count} members picked`),
    remove: (count: number) => `Remove ${count}`,
    title: (count: number) => (count === 1 ? 'Remove 1 member?' : `Remove all ${count}?`),
    body: (community: string) =>
      `They leave ${community} and its groups, and we tell them. Paid plans stop renewing. What they already paid is not refunded.`,
    reason: 'Reason (optional)',
    reasonHint: 'Kept in your log. It is not sent to them.',
    yes: (count: number) => (count === 1 ? 'Remove 1 member' : `Remove all ${count}`),
    keep: 'Keep them',
    removed: (count: number) => (count === 1 ? 'Removed 1 member.' : `Removed ${count} members.`),
    skipped: (count: number, reasons: string) =>
      reasons ? `Skipped ${count}: ${reasons}.` : `Skipped ${count}.`,
    why: {
      owner: (count: number) => (count === 1 ? 'the owner' : `${count} owners`),
      not_present: (count: number) => `${count} already gone`,
      not_found: (count: number) => `${count} not found here`,
    },
  },
  sheet: {
    joinAnswer: 'Answer to the join question',
    quoted: (answer: string) => `“${answer}”`,
    answerMeta: (group: string, date: string) => `${group} · ${date}`,
  },
  requests: {
    all: 'All',
    meta: (group: string, tenure: string, strikes: string) => `${group} · ${tenure} · ${strikes}`,
    tenure: {
      today: 'joined today',
      days: (count: number) => (count === 1 ? '1 day in' : `${count} days in`),
      weeks: (count: number) => (count === 1 ? '1 week in' : `${count} weeks in`),
      months: (count: number) => (count === 1 ? '1 month in' : `${count} months in`),
      years: (count: number) => (count === 1 ? '1 year in' : `${count} years in`),
    },
    strikes: (count: number) => (count === 1 ? '1 strike' : `${count} strikes`),
    askCall: 'Ask for a call',
    callAsked: (date: string) => `Call asked · ${date}`,
  },
};
