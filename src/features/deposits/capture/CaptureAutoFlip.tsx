/*
 * Connects the two photo tiles to the form's `front` and `back` values. A photo passes through
 * `capture`, which stores it and may then open the other tile's camera through its ref.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useReferenceTo } from '@/library';
import type { CheckSide } from '@/platform/checkCapture.types';
import { CapturePreview, type CapturePreviewHandle } from './CapturePreview';

interface CaptureAutoFlipProps {
  values: Record<CheckSide, string>;
  handleChange(side: CheckSide): (image: string) => void;
}

/** Photos of the two sides of the check. After the first photo, the camera opens for the other side. */
export function CaptureAutoFlip({ values, handleChange }: CaptureAutoFlipProps) {
  const latestValues = useReferenceTo(values);
  const front = useRef<CapturePreviewHandle>(null);
  const back = useRef<CapturePreviewHandle>(null);
  const capture = (side: CheckSide, image: string) => {
    // Read before the new photo is stored, while both sides are still empty. Retaking the front
    // when the back is missing doesn't count as first, so the back's camera stays closed.
    const isFirst = !latestValues.current.front && !latestValues.current.back;
    handleChange(side)(image);
    // A deleted photo arrives as an empty string and must not open a camera.
    if (isFirst && image) {
      (side === 'front' ? back : front).current?.startCapture();
    }
  };
  return (
    <View style={styles.row}>
      <CapturePreview ref={front} side="front" image={values.front} onCapture={(image) => capture('front', image)} />
      <CapturePreview ref={back} side="back" image={values.back} onCapture={(image) => capture('back', image)} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 12 } });
