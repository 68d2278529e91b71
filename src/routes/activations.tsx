export { Activations as default } from '@/staff/pages';
