/*
 * Arranges the feed as one scroll view with sticky headers on top of coloured backgrounds.
 * `useFeedContainer` supplies the state that ties the parts together: the scroll offset and the
 * extension of the background go to both the status bar and the blob, so the two stay in step.
 * `AccountsProvider` encloses everything, including the components for background work. The lower
 * cards and the warm-up of the drawers are rendered only once `isWhole` is true.
 */
import { memo } from 'react';
import { Platform, RefreshControl, StyleSheet, View } from 'react-native';
import { SubscriptionCard } from '@/features/cards';
import { useL10n } from '@/l10n';
import { DrawerAnimationWarmup } from '@/ui/drawers';
import { StickyScrollView } from '@/ui/lists/StickyScrollView';
import { useListMargin } from '@/ui/lists/useListMargin';
import { testProperties } from '@/ui/testProperties';
import { Colors } from '@/ui/theme/Colors';
import { Accounts } from './accounts/Accounts';
import { AccountsProvider } from './accounts/AccountsContext';
import { AccountsHeader } from './accounts/AccountsHeader';
import { Activity } from './activity/Activity';
import { Blob } from './backdrop/Blob';
import { BLOB_HEIGHT } from './backdrop/blobGeometry';
import { StatusBar } from './backdrop/StatusBar';
import { BackgroundActions } from './background/BackgroundActions';
import { Biometrics } from './biometrics/Biometrics';
import { CardHeader } from './cards/CardHeader';
import { Widget } from './creditScore/Widget';
import { Header } from './header/Header';
import { Onboarding } from './onboarding/Onboarding';
import { MarketingBannerImage } from './promotions/MarketingBannerImage';
import { PromotionalCard } from './promotions/PromotionalCard';
import { BackgroundRefresh } from './refresh/BackgroundRefresh';
import { Services } from './services/Services';
import { useFeedContainer } from './useFeedContainer';
import { VerifyAccounts } from './verifyAccounts/VerifyAccounts';
import { Announcement } from './welcome/Announcement';
import { Greeting } from './welcome/Greeting';

/**
 * Registers the route; `undefined` means that the feed is opened without parameters.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    Feed: undefined;
  }
}

/**
 * Child indices of the accounts header, the activity header and the space below each card. Hidden sections render null,
 * so the indices don't change.
 */
const STICKY_INDICES = [6, 8, 9, 11];

/**
 * The component has no props, so `memo` keeps a render of the parent from rendering the whole feed
 * again. Updates come from its own hooks.
 */
export const FeedScreen = memo(function FeedScreen() {
  const { t } = useL10n();
  const margin = useListMargin();
  // The greeting reports its layout through `onGreetingLayout`, and the resulting `blobExtension`
  // enlarges the background. An announcement that pushes the greeting down thus makes the blob
  // taller.
  const { scrollViewRef, scrollOffset, blobExtension, isWhole, refreshAll, scrollToTop, onGreetingLayout } =
    useFeedContainer();
  // The sticky indices count the direct children of the scroll view from zero: its scrim is 0,
  // `AccountsHeader` is 6, the spacers are 8 and 11, and `CardHeader` is 9. A child added or
  // removed before one of these shifts them, and `STICKY_INDICES` has to change with it. The cards
  // that depend on `isWhole` come last, so their late appearance moves none of the indices.
  return (
    <AccountsProvider>
      <StatusBar scrollOffset={scrollOffset} blobHeight={BLOB_HEIGHT + blobExtension} />
      <BackgroundRefresh />
      <BackgroundActions />
      {isWhole && <DrawerAnimationWarmup />}
      <View style={styles.frame}>
        {/* Backgrounds that are visible during overscroll. */}
        <View style={styles.scrim} />
        <View style={styles.aboveContent} />
        <StickyScrollView
          ref={scrollViewRef}
          {...testProperties('feed-scroll-view')}
          stickyHeaderIndices={STICKY_INDICES}
          showsVerticalScrollIndicator={false}
          overScrollMode="never"
          keyboardShouldPersistTaps="handled"
          // Otherwise the keyboard would cover the form for verifying an external account.
          automaticallyAdjustKeyboardInsets
          // No spinner, because each card shows its own loading state.
          refreshControl={<RefreshControl refreshing={false} onRefresh={refreshAll} tintColor={Colors.ON_PRIMARY} />}
          contentContainerStyle={[styles.content, { paddingHorizontal: 20 + margin }]}
        >
          <View style={styles.scrim} />
          <Blob scrollOffset={scrollOffset} extension={blobExtension} />
          <Header />
          <Announcement />
          <Greeting onLayout={onGreetingLayout} />
          <Onboarding onDismissScroll={scrollToTop} />
          <AccountsHeader />
          <Accounts />
          <View style={styles.spacer} />
          <CardHeader title={t('feed-transactions-title-card', 'Recent activity')} />
          <Activity />
          <View style={styles.spacer} />
          {isWhole && (
            <>
              <Biometrics />
              <SubscriptionCard />
              <VerifyAccounts />
              <Widget />
              <PromotionalCard />
              <MarketingBannerImage />
              <Services />
            </>
          )}
        </StickyScrollView>
      </View>
    </AccountsProvider>
  );
});

/**
 * In the frame, `aboveContent` is drawn over the scrim and covers the top half, so overscroll
 * shows a different colour above the content than below it. In `content`, `paddingTop` takes
 * precedence over `padding`, as does the `paddingHorizontal` set in the component, which is 20
 * plus the list margin.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: Colors.WHITE },
  aboveContent: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: '50%',
    backgroundColor: Colors.PRIMARY_GROUND,
  },
  content: {
    flexGrow: 1,
    padding: 20,
    // The safe area of iOS already includes some space below the status bar.
    paddingTop: Platform.OS === 'ios' ? 4 : 20,
    backgroundColor: Colors.WHITE,
  },
  scrim: { ...StyleSheet.absoluteFill, backgroundColor: Colors.PRIMARY_5 },
  spacer: { height: 20 },
});
