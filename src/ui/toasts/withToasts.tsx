import type { ComponentType } from 'react';
import { useToasts } from '@/hooks/useToasts';

type ThrowToast = Pick<ReturnType<typeof useToasts>, 'throwToast'>;

/** Passes `throwToast` to class components, which can't use hooks. */
export function withToasts<Props extends object>(Component: ComponentType<Props & ThrowToast>) {
  return function WithToasts(props: Props) {
    const { throwToast } = useToasts();
    return <Component {...props} throwToast={throwToast} />;
  };
}
