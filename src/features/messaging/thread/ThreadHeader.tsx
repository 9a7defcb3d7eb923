/*
 * Draws the bar at the top of a conversation, with a back button, a title or a dropdown for the
 * department, and the reply time of the support team below. The bar lies over the screen and takes
 * no space in the layout, so it passes its measured height to `onHeight`, from which the parent
 * can derive an inset. For a new conversation, `draft` is the state of `useSupportMessages`, and a
 * choice in the dropdown goes straight back into that state.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { BlurredBackground } from '@/platform/BlurredBackground';
import type { RootState } from '@/store/reducers';
import { selectSupportReplyTime } from '@/store/slices/support';
import { BackButton } from '@/ui/header/BackButton';
import { CompactDropdown } from '@/ui/inputs/choices/CompactDropdown';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { ToastFreeArea } from '@/ui/toasts/ToastFreeArea';
import type { SupportMessages } from './useSupportMessages';

interface ThreadHeaderProps {
  title?: string;
  /** Set for a new conversation, for which the member can choose a department. */
  draft?: SupportMessages;
  /**
   * Included in the height that `onHeight` receives, because the measured view has this padding
   * itself. Adding it again would leave a gap.
   */
  paddingTop: number;
  onHeight?(height: number): void;
}

/** A translucent header. The messages scroll beneath it. */
export function ThreadHeader({ title, draft, paddingTop, onHeight }: ThreadHeaderProps) {
  const { goBack } = useNavigate();
  const { t } = useL10n();
  const replyTime = useSelector((state: RootState) => selectSupportReplyTime(state, t));
  // One team leaves nothing to choose, so the title is shown, and the draft still falls back to
  // that first team.
  const hasChoice = draft && draft.teams.length > 1;
  return (
    <ToastFreeArea
      style={[styles.header, { paddingTop }]}
      onLayout={({ nativeEvent }) => onHeight?.(nativeEvent.layout.height)}
    >
      <BlurredBackground opaqueStyle={styles.ground} />
      <View style={styles.bar}>
        <View style={styles.side}>
          <BackButton onPress={goBack} />
        </View>
        <View style={styles.middle}>
          {hasChoice ? (
            <CompactDropdown
              items={draft.teams}
              value={draft.supportTeamId}
              onChangeValue={draft.selectSupportTeam}
              closeKeyboardOnSelect={false}
            />
          ) : (
            <TextComponent p1 bold black centered numberOfLines={1} accessibilityRole="header">
              {title}
            </TextComponent>
          )}
          <TextComponent p3 mediumGrey centered>
            {replyTime}
          </TextComponent>
        </View>
        <View style={styles.side} />
      </View>
    </ToastFreeArea>
  );
}

/**
 * The empty `side` on the right is as wide as the one with the back button, which keeps the middle
 * centred.
 */
const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  ground: { backgroundColor: Colors.WHITE, borderBottomWidth: 1, borderBottomColor: Colors.BORDER_GREY },
  bar: { flexDirection: 'row', alignItems: 'center', paddingVertical: 12, paddingHorizontal: 20 },
  side: { width: 32 },
  middle: { flex: 1, alignItems: 'center', gap: 2 },
});
