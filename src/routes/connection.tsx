export { GoHome as default } from '@/shell/GoHome';
