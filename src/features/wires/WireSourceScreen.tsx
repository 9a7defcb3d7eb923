/*
 * Registers the route WireSource, which takes no parameters, and renders one of three screens for
 * it.
 */
import { modules, useFeature } from '@/library';
import { WireSourceEnhancedScreen } from './source/WireSourceEnhancedScreen';
import { WireSourceLegacyScreen } from './source/WireSourceLegacyScreen';
import * as WireTemplateScreens from './templates/WireTemplateScreens';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    WireSource: undefined;
  }
}

/** The first screen of a wire transfer, which depends on features and permissions. */
export function WireSourceScreen() {
  const { isMobileEnabled } = useFeature();
  const { showSendViaTemplateUI } = modules.wireTemplates.useWirePermissions();
  // Checked first, so templates take precedence when both features are enabled. The feature alone
  // isn't enough, because the member also needs the permission.
  if (isMobileEnabled('mobile_fedwire_templates') && showSendViaTemplateUI) {
    return <WireTemplateScreens.MethodSelector />;
  }
  return isMobileEnabled('mobile_manage_wire_recipients') ? <WireSourceEnhancedScreen /> : <WireSourceLegacyScreen />;
}
