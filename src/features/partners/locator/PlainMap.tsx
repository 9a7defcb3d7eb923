/*
 * Draws a flat map from plain views: grid lines, pins and the user's own place, all positioned
 * from one centre and one scale. Dragging moves the centre and the buttons change the span, both
 * in local state. When a drag ends, the new centre goes to `onRest`. A new `center` from the
 * parent replaces whatever the user has moved or zoomed to.
 */
import { useState } from 'react';
import { type GestureResponderEvent, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useL10n } from '@/l10n';
import type { AreaMapProps } from '@/platform/AreaMap.types';
import type { Coordinates } from '@/platform/geocodeAddress.types';
import { Icon } from '@/ui/icon/Icon';
import { Colors } from '@/ui/theme/Colors';

/**
 * Width and height of pins and buttons, in points. It is larger than the visible dot so that a
 * finger can hit it.
 */
const FINGER = 44;
const LINES_IN_SIGHT = 4;
/** Largest visible range in degrees. A flat map would be too inaccurate beyond it. */
const GREATEST_SPAN = 40;
/** Maximum latitude of the map's centre. Closer to the poles, the number of grid lines would grow without limit. */
const LAST_LATITUDE = 80;

/** Returns the multiples of `step` from `middle - reach` to `middle + reach`. */
function getGridLines(middle: number, reach: number, step: number): number[] {
  // For a middle of 44, a reach of 20 and a step of 10, `first` is 3 and `last` is 6, which gives
  // lines at 30, 40, 50 and 60. Because lines are multiples of the step, they move with the ground
  // during a drag.
  const first = Math.ceil((middle - reach) / step);
  const last = Math.floor((middle + reach) / step);
  return Array.from({ length: last - first + 1 }, (_, index) => (first + index) * step);
}

/** Fallback for builds without a native map. Shows the pins on a plain grid that can be panned and zoomed. */
export function PlainMap({ center, span, pins = [], ownPlace, onRest }: AreaMapProps) {
  const { t } = useL10n();
  const [size, setSize] = useState({ width: 0, height: 0 });
  // `sentTo` remembers the `center` prop that this view was started from.
  const [view, setView] = useState({ middle: center, span, sentTo: center });
  const [grip, setGrip] = useState({ x: 0, y: 0, middle: center });
  // Setting state while rendering makes React render again at once, before the old position is
  // painted. The comparison is by identity, so a new object with equal coordinates also resets the
  // view. A changed `span` alone has no effect.
  if (view.sentTo !== center) {
    setView({ middle: center, span, sentTo: center });
  }
  const { middle } = view;
  // Points per degree of latitude. The span covers the shorter side: 400 points and a span of 40
  // degrees give 10. It is 0 until the layout is known.
  const pointsNorth = Math.min(size.width, size.height) / view.span;
  // Away from the equator, a degree of longitude is shorter than a degree of latitude.
  const pointsEast = pointsNorth * Math.cos((middle.latitude * Math.PI) / 180);
  // Longitude grows to the right like `left`, but latitude grows upwards while `top` grows
  // downwards, hence the minus sign in `getTop`.
  const getLeft = (longitude: number) => size.width / 2 + (longitude - middle.longitude) * pointsEast;
  const getTop = (latitude: number) => size.height / 2 - (latitude - middle.latitude) * pointsNorth;
  const getPosition = ({ latitude, longitude }: Coordinates) => ({ left: getLeft(longitude), top: getTop(latitude) });

  const take = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => setGrip({ x: pageX, y: pageY, middle });
  // Measures the whole way from the start of the drag, not from the previous event, so rounding
  // errors don't add up.
  const push = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    const latitude = grip.middle.latitude + (pageY - grip.y) / pointsNorth;
    const longitude = grip.middle.longitude - (pageX - grip.x) / pointsEast;
    // The limit also keeps the cosine in `pointsEast` well above zero, which the next move divides
    // by.
    const onGround = Math.min(Math.max(latitude, -LAST_LATITUDE), LAST_LATITUDE);
    setView({ ...view, middle: { latitude: onGround, longitude } });
  };
  // A factor of 0.5 zooms in and 2 zooms out. From a span of 25, zooming out gives 40 instead of
  // 50. The centre stays the same and `onRest` isn't called.
  const zoom = (factor: number) => setView({ ...view, span: Math.min(view.span * factor, GREATEST_SPAN) });

  const step = view.span / LINES_IN_SIGHT;
  // Before the first layout, the reach of the grid would be a division by zero.
  const isMeasured = pointsNorth > 0;
  // The ground claims a touch only once it moves, so a simple tap still reaches a pin. It then
  // refuses to hand the drag over to a surrounding view.
  return (
    <View style={styles.frame}>
      {/* Hidden from screen readers, because the list has the same locations. */}
      <View
        aria-hidden
        testID="plain-map"
        style={StyleSheet.absoluteFill}
        onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
        onMoveShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={take}
        onResponderMove={push}
        onResponderRelease={() => onRest?.(middle)}
      >
        {isMeasured &&
          getGridLines(middle.latitude, size.height / 2 / pointsNorth, step).map((latitude) => (
            <View key={latitude} style={[styles.line, styles.acrossLine, { top: getTop(latitude) }]} />
          ))}
        {isMeasured &&
          getGridLines(middle.longitude, size.width / 2 / pointsEast, step).map((longitude) => (
            <View key={longitude} style={[styles.line, styles.uprightLine, { left: getLeft(longitude) }]} />
          ))}
        {ownPlace && (
          <View style={[styles.mark, getPosition(ownPlace)]}>
            <Icon icon="crosshair" size={28} color={Colors.DARK_GREY} />
          </View>
        )}
        {pins.map(({ id, onPress, ...place }) => (
          <TouchableOpacity key={id} focusable={false} onPress={onPress} style={[styles.mark, getPosition(place)]}>
            <View style={styles.dot} />
          </TouchableOpacity>
        ))}
      </View>
      <View style={styles.buttons}>
        <Icon
          icon="plus"
          size={20}
          accessibilityLabel={t('atm-branch-locator-button-zoom-in', 'Zoom in')}
          onPress={() => zoom(0.5)}
          style={styles.button}
        />
        <Icon
          icon="minus"
          size={20}
          accessibilityLabel={t('atm-branch-locator-button-zoom-out', 'Zoom out')}
          onPress={() => zoom(2)}
          style={styles.button}
        />
      </View>
    </View>
  );
}

/**
 * The negative margin of `mark` is half its size, so `left` and `top` refer to its centre.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden', backgroundColor: Colors.PRIMARY_10 },
  line: { position: 'absolute', backgroundColor: Colors.WHITE },
  acrossLine: { left: 0, right: 0, height: 1 },
  uprightLine: { top: 0, bottom: 0, width: 1 },
  mark: {
    position: 'absolute',
    width: FINGER,
    height: FINGER,
    margin: -FINGER / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: {
    width: 20,
    height: 20,
    borderWidth: 3,
    borderRadius: 10,
    borderColor: Colors.WHITE,
    backgroundColor: Colors.PRIMARY,
  },
  buttons: { position: 'absolute', right: 12, bottom: 12, gap: 8 },
  button: {
    width: FINGER,
    height: FINGER,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: FINGER / 2,
    backgroundColor: Colors.WHITE,
  },
});
