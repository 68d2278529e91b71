export { AdminSuggestions as default } from '@/staff/pages';
