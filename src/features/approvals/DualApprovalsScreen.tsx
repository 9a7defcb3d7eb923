import { useFeature } from '@/library';
import { DualApprovalsScreenV2 } from './list/DualApprovalsScreenV2';
import { WireApprovalsScreen } from './wiresOnly/WireApprovalsScreen';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    DualApprovalsScreen: { headerShown?: boolean } | undefined;
  }
}

/** Payments of a business that require approval by a second user. */
export function DualApprovalsScreen() {
  return useFeature().isMobileEnabled('mobile_ach_dual_approvals') ? (
    <DualApprovalsScreenV2 />
  ) : (
    <WireApprovalsScreen />
  );
}
