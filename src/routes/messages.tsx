export { MessagesRedirect as default } from '@/chat/inbox/MessagesLink';
