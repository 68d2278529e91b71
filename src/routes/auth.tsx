export { AuthScreen as default } from '@/account/signIn/AuthScreen';
