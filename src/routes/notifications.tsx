export { NotificationsScreen as default } from '@/notifications/centre/NotificationsScreen';
