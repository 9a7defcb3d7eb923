/*
 * Nests a list of React provider components around the given children.
 */
import { type ComponentType, createElement, type PropsWithChildren, type ReactNode } from 'react';

interface ComposeProvidersProps {
  /** The first provider is the outermost. */
  components: readonly ComponentType<PropsWithChildren>[];
  children?: ReactNode;
}

export function ComposeProviders({ components, children }: ComposeProvidersProps): ReactNode {
  // Starts from the end: with [A, B], B wraps `children`, then A wraps B.
  return components.reduceRight<ReactNode>((inner, Provider) => createElement(Provider, null, inner), children);
}
