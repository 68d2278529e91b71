export { RootLayout as default, ErrorPage as ErrorBoundary } from '@/shell/RootLayout';
