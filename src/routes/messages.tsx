export { MessagesRedirect as default } from '@/chat/inbox/MessagesRedirect';
