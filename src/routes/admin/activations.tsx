export { AdminActivations as default } from '@/staff/pages';
