export { ErrorBanner } from '@/ui/lists/ErrorBanner';
