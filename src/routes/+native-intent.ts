export { redirectSystemPath } from '@/shell/opened';
