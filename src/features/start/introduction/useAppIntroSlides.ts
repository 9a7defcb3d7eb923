/*
 * Holds the introduction's slides and translates their titles and texts. The result serves
 * PagedSlider as its items.
 */
import { useMemo } from 'react';
import { useL10n } from '@/l10n';
import { birdsEyeView } from './illustrations/birdsEyeView';
import { clearView } from './illustrations/clearView';
import { healthySavings } from './illustrations/healthySavings';

/**
 * The key must be unique, because it identifies the page in the slider and is also part of the
 * translation keys.
 */
export interface Slide {
  key: string;
  title: string;
  text: string;
  /** Source code of an SVG image. */
  image: string;
}

/**
 * The order here is the order of the pages. For 'slide-1' the title is looked up as
 * introduction-slide-1-title, with the English title passed beside it.
 */
const SLIDES: readonly Slide[] = [
  {
    key: 'slide-1',
    title: 'Banking in a blink',
    text: 'Get a birds eye view of your finances.',
    image: birdsEyeView,
  },
  {
    key: 'slide-2',
    title: 'Get financially fit',
    text: 'Increase your financial health with tips and savings customized for you.',
    image: healthySavings,
  },
  {
    key: 'slide-3',
    title: 'Transact transparently',
    text: 'Monitor purchases, compare monthly bills, and understand your money in new ways.',
    image: clearView,
  },
];

export function useAppIntroSlides(): readonly Slide[] {
  const { t } = useL10n();
  // The stable reference keeps the slider from rendering its pages again.
  return useMemo(
    () =>
      SLIDES.map(({ key, title, text, image }) => ({
        key,
        title: t(`introduction-${key}-title`, title),
        text: t(`introduction-${key}-text`, text),
        image,
      })),
    [t],
  );
}
