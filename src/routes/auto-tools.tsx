export { AutoToolsScreen as default } from '@/tools/cars/AutoToolsScreen';
