export { WorkspaceScreen as default } from '@/studio/workspace/WorkspaceScreen';
