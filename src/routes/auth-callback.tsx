export { AuthCallbackScreen as default } from '@/account/social/AuthCallbackScreen';
