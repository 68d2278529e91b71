export { AutoReplyScreen as default } from '@/chat/AutoReplyScreen';
