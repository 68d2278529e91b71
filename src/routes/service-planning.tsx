export { ServicePlanningScreen as default } from '@/tools/planning/ServicePlanningScreen';
