export { redirectSystemPath } from '@/shell/systemLink';
