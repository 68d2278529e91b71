export { WelcomeScreen as default } from '@/account/welcome/WelcomeScreen';
