export { AdminHome as default } from '@/staff/pages';
