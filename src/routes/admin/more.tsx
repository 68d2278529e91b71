export { AdminMore as default } from '@/staff/AdminMore';
