export { ChatScreen as default } from '@/chat/thread/ChatScreen';
