import { useCallback } from 'react';
import { useObjectMemo } from '@/library';
import { actions as introductionActions } from '@/store/slices/introduction';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import type { PageSize } from './PagedSlider';
import { SlidePage } from './SlidePage';
import { type Slide, useAppIntroSlides } from './useAppIntroSlides';

function renderItem(slide: Slide, size: PageSize) {
  return <SlidePage slide={slide} size={size} />;
}

/** Skipping or finishing the introduction is stored on the device, and the navigator then shows the next screen. */
export function useAppIntroductionContainer() {
  const dispatch = useStoreDispatch();
  const slides = useAppIntroSlides();
  const onSkip = useCallback(() => {
    dispatch(introductionActions.skip());
  }, [dispatch]);
  const onDone = useCallback(() => {
    dispatch(introductionActions.complete());
  }, [dispatch]);
  return useObjectMemo({ onSkip, onDone, slides, renderItem });
}
