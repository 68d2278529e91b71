export { MessagesLink as default } from '@/chat/inbox/MessagesLink';
