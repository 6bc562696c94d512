/*
 * Gives search its labels and counted results; topics is the same topicWords object that
 * onboarding exposes, so a change to it shows in both places.
 */
import { topicWords } from '../topicWords';

export const find = {
  clear: 'Clear search',
  join: 'Join',
  topics: topicWords,
  // Exactly 1 is singular, so 0 reads "0 posts".
  postsN: (count: number) => (count === 1 ? '1 post' : `${count} posts`),
  groupsN: (count: number) => (count === 1 ? '1 group' : `${count} groups`),
  peopleN: (count: number) => (count === 1 ? '1 person' : `${count} people`),
  held: 'Held for a check',
  untitledPost: 'A post without words',
  archived: 'Archived',
  notJoined: 'Not joined',
  you: 'you',
  roleCreator: 'Creator',
  roleTeam: 'Team',
  roleMember: 'Member',
  roles: { moderator: 'Moderator', content_manager: 'Content manager' },
  postsVerb: 'Posts',
};

export const wide = {
  find: 'Find communities',
  // The member total arrives as text, with its wording and plural already settled by the caller.
  membersTopic: (members: string, topic: string) => `${members} · ${topic}`,
};
