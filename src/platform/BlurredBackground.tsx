/*
 * Fills its parent with a blurred or an opaque layer and follows the system's transparency setting
 * while mounted.
 */
import { BlurView } from 'expo-blur';
import { useEffect, useState } from 'react';
import { AccessibilityInfo, Platform, StyleSheet, View, type ViewStyle } from 'react-native';

const canBlur = Platform.OS === 'ios';

/** Background of a bar above scrolling content. Opaque on Android, or if Reduce Transparency is on. */
export function BlurredBackground({ opaqueStyle }: { opaqueStyle: ViewStyle }) {
  const [isBlurred, setIsBlurred] = useState(canBlur);
  useEffect(() => {
    if (!canBlur) {
      return;
    }
    const follow = (isTransparencyReduced: boolean) => setIsBlurred(!isTransparencyReduced);
    // Reads the present setting, while the listener below only reports later changes. If reading
    // fails, the initial blur stays.
    AccessibilityInfo.isReduceTransparencyEnabled().then(follow, () => {});
    const subscription = AccessibilityInfo.addEventListener('reduceTransparencyChanged', follow);
    // Without this, the listener would outlive the component.
    return () => subscription.remove();
  }, []);
  return isBlurred ? (
    <BlurView tint="systemMaterialLight" intensity={100} style={StyleSheet.absoluteFill} />
  ) : (
    <View style={[StyleSheet.absoluteFill, opaqueStyle]} />
  );
}
