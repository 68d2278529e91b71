export { AdminReports as default } from '@/staff/pages';
