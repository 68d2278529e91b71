export { AdminAnyPage as default } from '@/staff/pages';
