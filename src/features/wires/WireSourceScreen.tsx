import { modules, useFeature } from '@/library';
import { WireSourceEnhancedScreen } from './source/WireSourceEnhancedScreen';
import { WireSourceLegacyScreen } from './source/WireSourceLegacyScreen';
import * as WireTemplateScreens from './templates/WireTemplateScreens';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    WireSource: undefined;
  }
}

/** Where every wire begins, in the way that the institution and the member's rights allow. */
export function WireSourceScreen() {
  const { isMobileEnabled } = useFeature();
  const { showSendViaTemplateUI } = modules.wireTemplates.useWirePermissions();
  if (isMobileEnabled('mobile_fedwire_templates') && showSendViaTemplateUI) {
    return <WireTemplateScreens.MethodSelector />;
  }
  return isMobileEnabled('mobile_manage_wire_recipients') ? <WireSourceEnhancedScreen /> : <WireSourceLegacyScreen />;
}
