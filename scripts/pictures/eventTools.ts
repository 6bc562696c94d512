/*
 * Lists pictures of the tools with which a creator runs events in one community. Routes grow from
 * a shared manage address by event and tool, and an optional pattern adds one press on the first
 * matching button.
 */
import { demoId } from '@/service/frame/ids';
import type { Pictures } from '../lib/picture';

const manage = `/community/${demoId('community riverside')}/events/manage`;
const event = (key: string, tool = '') => `${manage}/${demoId(`event riverside ${key}`)}${tool}`;
/**
 * Without a tool this passes undefined on, which makes event fall back to its empty default and
 * gives the event's main page.
 */
const trek = (tool?: string) => event('monsoon-trek', tool);

/**
 * With no pattern, act comes out as undefined and the page is left as it opened.
 */
const creator = (route: string, press?: RegExp): Pictures[string] => ({
  route,
  as: 'creator',
  act: press && ((page) => page.getByRole('button', { name: press }).first().click()),
});

export const pictures: Pictures = {
  'event tools list': creator(manage),
  'event tools of a trip': creator(trek()),
  'event tools of a draft': creator(event('half')),
  'event tools guests': creator(event('hill-camp', '/people')),
  'event tools address for a kit': creator(event('foot-care', '/people'), /^(Address|पता)/),
  'event tools camps': creator(manage.replace('/manage', '?kind=camp')),
  'event tools scan': creator(trek('/scan')),
  'event tools tickets': creator(event('river-10k', '/tiers')),
  'event tools payments': creator(trek('/money')),
  'event tools refund request': creator(trek('/refunds'), /^(Decide|फ़ैसला करें)$/),
  'event tools rooms': creator(trek('/rooms')),
  'event tools one room': creator(trek('/rooms'), /^Farm stay, garden/),
};
