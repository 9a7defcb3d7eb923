/*
 * Draws a pending request as a card with two separate areas: the payment, which opens the detail
 * drawer when pressed, and below it the decision buttons, if the member may decide.
 * `useDualApprovalCard` supplies texts, rights and actions, and this component only adds layout.
 * Each decision passes through `decide`, which the parent shares between cards, before it is sent.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { type DualApproval, formatUtils } from '@/library';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { DecisionButtons } from '../decisions/DecisionButtons';
import { useDualApprovalCard } from './useDualApprovalCard';

interface DualApprovalCardProps {
  da: DualApproval;
  /** Calls `sendDecision`, unless the press is an accidental second tap. */
  decide(sendDecision: () => void): void;
}

export function DualApprovalCard({ da, decide }: DualApprovalCardProps) {
  // `progress` holds what remains of the hook's result, `approveLoading` and `rejectLoading`, and
  // is spread into the buttons. A field added to the hook ends up there too, unless it is named
  // here.
  const { transaction, description, details, drawer, canDecide, approveRequest, rejectRequest, ...progress } =
    useDualApprovalCard(da);
  const isLarge = useIsLargeText();
  // This return has to stay below the hooks, since React needs the same hooks in the same order on
  // every render. It also narrows the type, so that the amount can be read below.
  if (!transaction) {
    return null;
  }
  // Used twice: as the heading, and in front of the description to tell the buttons which payment
  // they decide on, as in "<amount>, Wire to Ann".
  const amount = formatUtils.currency(transaction.amount);
  return (
    <View style={styles.card}>
      <Pressable
        accessibilityRole="button"
        onPress={() => drawer?.open()}
        style={({ pressed }) => [styles.payment, pressed && styles.pressed]}
      >
        <TextComponent h4 bold black>
          {amount}
        </TextComponent>
        <TextComponent p1 dark>
          {description}
        </TextComponent>
        <View style={[styles.details, isLarge && styles.stacked]}>
          {details.map(({ title, value }) => (
            <View key={title} style={styles.detail}>
              <TextComponent p3 mediumGrey>
                {title}
              </TextComponent>
              <TextComponent p2 semiBold black>
                {value}
              </TextComponent>
            </View>
          ))}
        </View>
      </Pressable>
      {canDecide && (
        <View style={styles.decisions}>
          <DecisionButtons
            squashed
            payment={`${amount}, ${description}`}
            {...progress}
            approveRequest={() => decide(approveRequest)}
            rejectRequest={() => decide(rejectRequest)}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderWidth: 1, borderColor: Colors.BORDER_GREY, borderRadius: 12 },
  payment: { gap: 4, padding: 16 },
  pressed: { backgroundColor: Colors.PRIMARY_5 },
  details: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24, rowGap: 8, marginTop: 8 },
  stacked: { flexDirection: 'column' },
  detail: { gap: 2 },
  decisions: { padding: 16, borderTopWidth: 1, borderTopColor: Colors.BORDER_GREY },
});
