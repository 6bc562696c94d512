/** What sets and shows the options of a group's post. A direct chat has none, and never fetches it. */
export { ScheduleSheet } from '../schedule/ScheduleSheet';
export { MoreOptionsCard } from './MoreOptionsCard';
export { OptionChips } from './OptionChips';
export { PollCard } from './PollCard';
export { PollSheet } from './PollSheet';
export { TopicSheet } from './TopicSheet';
