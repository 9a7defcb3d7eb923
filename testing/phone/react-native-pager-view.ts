/*
 * Passes a requested page straight to `onPageSelected`, before `setPage` returns. Being a class
 * component, it gives a ref access to both methods.
 */
import { Component, createElement, type ReactNode } from 'react';
import { View } from 'react-native';

interface PagerViewProps {
  children?: ReactNode;
  onPageSelected?: (event: { nativeEvent: { position: number } }) => void;
}

/** Renders all pages at once, and changes pages without an animation. */
export default class PagerView extends Component<PagerViewProps> {
  setPage(position: number) {
    // No current page is stored, so selecting the same page twice reports it twice.
    this.props.onPageSelected?.({ nativeEvent: { position } });
  }

  setPageWithoutAnimation(position: number) {
    this.setPage(position);
  }

  override render() {
    return createElement(View, null, this.props.children);
  }
}
