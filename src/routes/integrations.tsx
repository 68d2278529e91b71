export { IntegrationsScreen as default } from '@/studio/integrations/IntegrationsScreen';
