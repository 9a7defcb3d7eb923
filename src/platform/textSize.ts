import { type TurboModule, TurboModuleRegistry } from 'react-native';

interface AccessibilityManager extends TurboModule {
  setAccessibilityContentSizeMultipliers?(multipliers: Record<string, number>): void;
}

/** How much the system's text-size setting enlarges our texts, for each of its sizes. Android scales by itself. */
export function setTextSizeMultipliers(multipliers: Record<string, number>): void {
  const manager = TurboModuleRegistry.get<AccessibilityManager>('AccessibilityManager');
  manager?.setAccessibilityContentSizeMultipliers?.(multipliers);
}
