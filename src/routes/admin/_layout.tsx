export { AdminLayout as default, adminSettings as unstable_settings } from '@/shell/AdminLayout';
