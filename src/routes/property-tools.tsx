export { PropertyToolsScreen as default } from '@/tools/property/PropertyToolsScreen';
