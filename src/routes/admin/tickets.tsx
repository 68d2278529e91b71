export { AdminTickets as default } from '@/staff/pages';
