export { NotFound as default } from '@/auth/links/NotFound';
