import { memo, type PropsWithChildren, type ReactNode } from 'react';
import { type FeatureQuery, useFeature } from '@/library';

interface FeatureFlagProps extends PropsWithChildren, FeatureQuery {
  /** Name of a feature that has to be on, or that must have the value `equals`. */
  flag?: string;
  equals?: unknown;
  /** Rendered instead of the children if a required feature is off. */
  fallback?: ReactNode;
}

/** Renders its children only if the institution has the required features. */
export const FeatureFlag = memo(function FeatureFlag({
  flag,
  equals,
  or,
  and,
  not,
  fallback = null,
  children,
}: FeatureFlagProps) {
  const { featureEnabled, featureEquals } = useFeature();
  const isFlagSet = flag === undefined || (equals === undefined ? featureEnabled(flag) : featureEquals(flag, equals));
  return isFlagSet && featureEnabled({ or, and, not }) ? children : fallback;
});
