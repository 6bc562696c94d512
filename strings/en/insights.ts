import { grouped } from '../grouped';

export const insights = {
  title: 'Insights',
  purpose: 'How people find your community, and who stays.',
  period: 'Period',
  periods: { 7: '7 days', 30: '30 days', 90: '90 days', 365: 'Year' },
  membersTitle: 'Members',
  trend: (from: string, to: string) => `From ${from} to ${to} members`,
  funnelTitle: 'What newcomers did',
  steps: { joined: 'Joined', tookPart: 'Wrote or reacted', paid: 'Paid for something' },
  cameFrom: 'Where they came from',
  sources: { search: 'Your page, or a search', link: 'An invite link', share: 'Something that was shared' },
  sourceMeta: (joins: number, paid: number) =>
    `${grouped(joins)} joined${paid ? ` · ${grouped(paid)} paid` : ''}`,
  empty: 'Nobody new in this time. Share your link to bring people in.',
  topPosts: 'Most liked posts',
  reactions: (count: number) => (count === 1 ? '1 reaction' : `${grouped(count)} reactions`),
  kinds: { photo: 'Photo', video: 'Video', audio: 'Voice note', file: 'File', poll: 'Poll', post: 'Post' },
  exports: 'Take it along',
  exportsLine: 'As a table for your computer',
  reports: { members: 'Members', sales: 'Sales' },
  exported: (rows: number) => (rows === 1 ? '1 row saved' : `${grouped(rows)} rows saved`),
};
