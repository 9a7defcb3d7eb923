import { useFeature } from '@/library';
import { DualApprovalsScreenV2 } from './list/DualApprovalsScreenV2';
import { WireApprovalsScreen } from './wiresOnly/WireApprovalsScreen';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    DualApprovalsScreen: { headerShown?: boolean } | undefined;
  }
}

/** The payments of a business that need a second person's yes. */
export function DualApprovalsScreen() {
  return useFeature().isMobileEnabled('mobile_ach_dual_approvals') ? (
    <DualApprovalsScreenV2 />
  ) : (
    <WireApprovalsScreen />
  );
}
