import { planned } from './writing';

export const sched = {
  button: 'Send later',
  sub: 'Pick a day and a time.',
  set: 'Set time',
  pickDate: 'Day',
  today: 'Today',
  tomorrow: 'Tomorrow',
  otherDay: 'Another day',
  time: 'Time',
  otherTime: 'Another time',
  gone: 'Pick a time that is still to come',
  hour: 'Hour',
  minute: 'Minutes',
  amPm: 'Morning or evening',
  am: 'AM',
  pm: 'PM',
  goesOut: (time: string) => `Press send for ${time}`,
  ...planned,
  closeTip: 'Hide this tip',
  sendNow: 'Send now',
};
