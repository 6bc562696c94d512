export { NewSeries as default } from '@/features/tests/series/NewSeries';
