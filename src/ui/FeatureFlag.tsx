import { memo, type PropsWithChildren, type ReactNode } from 'react';
import { type FeatureQuery, useFeature } from '@/library';

interface FeatureFlagProps extends PropsWithChildren, FeatureQuery {
  /** One feature that is on, or that has the value `equals`. */
  flag?: string;
  equals?: unknown;
  /** Shown in place of the children. */
  fallback?: ReactNode;
}

/** Shows its children to those who have the features it names. */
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
