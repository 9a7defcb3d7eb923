export { useToasts } from '@/hooks/useToasts';
export { actions } from '@/store/slices/toasts';
export { ToastsContainer } from './ToastsContainer';
export { useA11yAnnounce } from './useA11yAnnounce';
export { withToasts } from './withToasts';
