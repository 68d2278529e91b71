export { SupportScreen as default } from '@/support/tickets/SupportScreen';
