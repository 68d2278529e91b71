export { AdminUsers as default } from '@/staff/pages';
