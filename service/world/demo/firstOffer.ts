import type { JobAlert } from '@/contract/alertPosts';
import { moment } from '../clock';
import { offerPost } from './cardPosts/itemPosts';
import type { DemoCommunity, DemoPost } from './DemoCommunity';

function job(key: string, at: string, told: Omit<JobAlert, 'applyUrl'>, text?: string): DemoPost {
  const jobAlert = { ...told, applyUrl: `https://jobs.example/${key}` };
  return {
    key: `job ${key}`,
    by: 'vikram',
    at,
    kind: 'job_alert',
    text,
    payload: { title: told.role, jobAlert },
  };
}

const dayOf = (told: string) => moment(`${told} 12:00`).slice(0, 10);

/** Vikram's small circle for first jobs in finance. */
export const firstOffer: DemoCommunity = {
  handle: 'firstoffer',
  name: 'First Offer',
  niche: 'careers',
  theme: 'teal',
  description: 'First jobs in finance, from people who hire or know who does.',
  creator: 'vikram',
  members: ['divya', 'harpreet'],
  quiet: 9,
  since: '60d',
  groups: [
    {
      key: 'openings',
      name: 'Openings',
      type: 'broadcast',
      posts: [
        offerPost('vikram', '30d 10:00', [
          'call',
          'session firstoffer rehearsal',
          'Your first interview, rehearsed',
        ]),
        job('analyst', '9d 10:00', {
          role: 'Junior analyst',
          company: 'Kaveri Research',
          location: 'Bengaluru',
          experience: 'Freshers',
          jobType: 'Full time',
          salary: '₹5 to 6 lakh a year',
          deadline: dayOf('+6d'),
        }),
        job('accounts', '6d 11:30', {
          role: 'Accounts assistant',
          company: 'Patil & Daughters',
          location: 'Pune',
          experience: '1 year',
          jobType: 'Full time',
          deadline: dayOf('+1d'),
        }),
        job(
          'intern',
          '3d 09:00',
          {
            role: 'Research intern',
            company: 'Ledger',
            location: 'From home',
            experience: 'Freshers',
            jobType: 'Internship',
            salary: '₹18,000 a month',
            summary: 'Three months\nOne chart a day, explained in plain words',
            deadline: null,
          },
          'This one is with me.',
        ),
        job('teller', '20d 12:00', {
          role: 'Branch officer',
          company: 'Sahyadri Bank',
          location: 'Nashik',
          experience: 'Freshers',
          jobType: 'Full time',
          deadline: dayOf('8d'),
        }),
      ],
    },
  ],
};
