export { TabsLayout as default, tabSettings as unstable_settings } from '@/shell/TabsLayout';
