export { Gallery as default } from '@/shell/Gallery';
