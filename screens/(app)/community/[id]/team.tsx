export { Team as default } from '@/features/team/people/Team';
