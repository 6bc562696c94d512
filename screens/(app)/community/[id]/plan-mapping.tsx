export { PlanMapping as default } from '@/features/integrations/PlanMapping';
