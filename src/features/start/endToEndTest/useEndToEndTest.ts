/*
 * Tells whether this is an end-to-end test build and whether its flags have arrived, and stores
 * them.
 */
import { useCallback } from 'react';
import { useSelector } from 'react-redux';
import { endToEndTestActions, type Features, selectEndToEndTest, useObjectMemo } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { useStoreDispatch } from '@/store/useStoreDispatch';

/** Builds for end-to-end tests wait at launch until the test has submitted its feature flags. */
export function useEndToEndTest() {
  const dispatch = useStoreDispatch();
  const { isReady } = useSelector(selectEndToEndTest);
  const submitFeatures = useCallback(
    (features: Features) => {
      // The flags go in before the ready mark, so that code waiting for isReady finds them in the
      // store.
      dispatch(endToEndTestActions.setFeatures(features));
      dispatch(endToEndTestActions.setReady(true));
    },
    [dispatch],
  );
  // Any non-empty string, such as 'true', switches the mode on.
  return useObjectMemo({ isEndToEndTest: Boolean(buildConfiguration.IS_E2E_TEST), isReady, submitFeatures });
}
