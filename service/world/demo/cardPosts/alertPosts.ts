import type { AlertPayload, JobAlert, MarketNote } from '@/contract/alertPosts';
import { demoId } from '../../../frame/ids';
import { moment } from '../../clock';
import type { DemoPost } from '../DemoCommunity';
import type { CardPosts } from './CardPosts';

const dayOf = (told: string) => moment(`${told} 12:00`).slice(0, 10);

function job(key: string, at: string, told: Omit<JobAlert, 'applyUrl'>, rest: AlertPayload = {}): DemoPost {
  const jobAlert = { ...told, applyUrl: `https://jobs.example/${key}` };
  const payload = { title: jobAlert.role, jobAlert, ...rest };
  return { key: `job ${key}`, by: 'meera', at, kind: 'job_alert', payload };
}

function deal(
  key: string,
  at: string,
  told: Omit<NonNullable<AlertPayload['deal']>, 'store' | 'url'>,
): DemoPost {
  const offer = { ...told, store: 'Trailmart', url: `https://trailmart.example/${key}` };
  return {
    key: `deal ${key}`,
    by: 'meera',
    at,
    kind: 'deal',
    payload: { title: offer.product, deal: offer },
  };
}

const coach = {
  role: 'Running coach',
  company: 'Stride Sports Club',
  location: 'Pune',
  experience: '2 to 4 years',
  jobType: 'Part time',
  salary: '₹35,000 a month',
  summary: 'Four mornings a week\nBeginners’ batches of twelve',
  deadline: dayOf('+12d'),
};
const marshal = { role: 'Race day marshal', company: 'City Half', location: 'Pune', experience: 'Freshers' };
const fitter = { role: 'Shoe fitter', company: 'Sole Mates', location: 'Kothrud', experience: '1 year' };

export const alertPosts: CardPosts = {
  stall: [
    deal('belt', '143d 18:00', {
      product: 'Running belt',
      pricePaise: 39900,
      endsAt: moment('130d 23:00'),
    }),
    deal('vest', '139d 18:00', {
      product: 'Reflective running vest',
      pricePaise: 49900,
      wasPaise: 89900,
      endsAt: moment('+2d 23:00'),
      pickId: demoId('pick riverside Reflective running vest'),
    }),
    deal('roller', '142d 18:00', {
      product: 'Foam roller',
      pricePaise: 59900,
      wasPaise: 89900,
      endsAt: moment('+20d 23:00'),
    }),
    deal('flask', '141d 18:00', {
      product: 'Soft flask, 500 ml',
      pricePaise: 34900,
      wasPaise: 49900,
      endsAt: moment('+30h'),
    }),
    {
      ...deal('headlamp', '140d 18:00', {
        product: 'Rechargeable headlamp',
        pricePaise: 74900,
        wasPaise: 129900,
        endsAt: moment('+2d 23:00'),
        coupon: 'NIGHT50',
      }),
      text: 'The lamp that half of the night run wears.',
    },
  ],
  board: [
    job('marshal', '142d 10:00', { ...marshal, deadline: dayOf('120d') }),
    job('fitter', '141d 10:00', { ...fitter, jobType: 'Full time', deadline: null }, { state: 'closed' }),
    { ...job('coach', '140d 10:00', coach), text: 'Friends of ours. Say that you run with Riverside.' },
  ],
};

function note(key: string, at: string, told: Partial<MarketNote>, rest: AlertPayload = {}): DemoPost {
  const marketNote: MarketNote = {
    instrument: 'Nifty 50',
    view: 'neutral',
    levels: {},
    educationOnly: true,
    dataAsOf: dayOf(at),
    horizon: 'weeks',
    rationale: 'Three weeks inside one narrow band. A quiet market is no reason to do anything.',
    label: 'SEBI RA INH000012345',
    ...told,
  };
  const payload = { title: marketNote.instrument, marketNote, ...rest };
  return { key: `note ${key}`, by: 'vikram', at: `${at} 08:45`, kind: 'market_note', payload, love: 21 };
}

/** For Ledger's channel. */
export const marketNotes: DemoPost[] = [
  note(
    'banks',
    '40d',
    {
      instrument: 'Bank Nifty',
      view: 'bullish',
      levels: { entry: 51200, target: 52400, stopLoss: 50600 },
      educationOnly: false,
      rationale: 'A worked example: decide where you are wrong before you decide where you are right.',
    },
    { state: 'closed', outcome: { result: 'target_hit' } },
  ),
  note('index', '20d', { snapshot: { level: 24410, changePct: -0.4, opensAt: '9:15 am' } }),
];
