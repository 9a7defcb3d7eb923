/*
 * Holds the state of one tooltip and derives its position on each render. The anchor is measured
 * only on a tap and doesn't follow the icon, so scrolling or leaving the screen closes the bubble,
 * as does the timer.
 */
import { useContext, useEffect, useRef, useState } from 'react';
import { type HostInstance, type LayoutChangeEvent, useWindowDimensions } from 'react-native';
import { ScrollingContext } from '@/hooks/scrolling/ScrollContext';
import { useOnNavigateAway } from '@/hooks/useNavigationFocus';
import { getBubblePosition, ICON_SIZE } from './getBubblePosition';

export function useToolTipContainer(autocloseMs: number) {
  const self = useRef<HostInstance>(null);
  const window = useWindowDimensions();
  const { isScrolling } = useContext(ScrollingContext);
  const [isOpen, setIsOpen] = useState(false);
  const [anchor, setAnchor] = useState({ x: 0, y: 0 });
  const [bodyHeight, setBodyHeight] = useState(0);

  const close = () => setIsOpen(false);

  // The result arrives in a callback, which sets the anchor along with the open state, so the
  // bubble doesn't open at an outdated position.
  const toggleOpen = () => {
    self.current?.measureInWindow((x, y) => {
      setAnchor({ x, y: y + ICON_SIZE });
      setIsOpen(!isOpen);
    });
  };

  useEffect(() => {
    if (!isOpen) {
      return;
    }
    // Closing early clears the timer, so that it can't cut short the next opening.
    const timer = setTimeout(() => setIsOpen(false), autocloseMs);
    return () => clearTimeout(timer);
  }, [isOpen, autocloseMs]);

  useEffect(() => {
    if (isScrolling) {
      setIsOpen(false);
    }
  }, [isScrolling]);

  useOnNavigateAway(close);

  return {
    isOpen,
    self,
    close,
    toggleOpen,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setBodyHeight(nativeEvent.layout.height),
    place: getBubblePosition(anchor, bodyHeight, window),
  };
}
