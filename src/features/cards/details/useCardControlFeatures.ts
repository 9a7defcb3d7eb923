/*
 * Builds the list of actions that a member can take on one card. Each action has its own hook,
 * which combines the card's state with feature flags or request status and returns a plain object
 * with texts, an icon, a press handler and a `shouldRender` flag. The exported hook calls them all
 * in a fixed order and then drops the ones that should not be shown. The `type` field tells the
 * renderer whether a row has a switch.
 */
import { useLockCard } from '@/hooks/cardControls/cardRequests';
import { useCardDisplayName } from '@/hooks/cardControls/cards';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { modules, useFeature } from '@/library';
import type { CardRecord } from '@/store/slices/cardControls';
import { useCardLimitIncreaseFeatures } from '../limits/useCardLimitIncreaseFeatures';

interface BaseFeature {
  /**
   * Doubles as the React key of the row, so two features in one list must not share a value.
   */
  key: 'lock_card' | 'replace_card' | 'travel_notes' | 'limit_increase';
  type: 'base_feature';
  label: string;
  description: string;
  icon: string;
  testID: string;
  /**
   * Hooks can't be called conditionally, so an unavailable action still returns a complete feature
   * and is hidden through this flag.
   */
  shouldRender: boolean;
  onPress: () => void;
}

/**
 * `type` is omitted before it is redeclared because an interface can't extend another one and
 * change the literal 'base_feature' to 'toggle_feature'.
 */
interface ToggleFeature extends Omit<BaseFeature, 'type'> {
  type: 'toggle_feature';
  accessibilityLabel: string;
  accessibilityHint: string;
  isSwitchActive: boolean;
  isSwitchDisabled: boolean;
}

/** An action for a card, shown as a row below the card. */
export type CardControlFeature = BaseFeature | ToggleFeature;

/** Returns the available actions for a card, with the most urgent first. */
export function useCardControlFeatures(card: CardRecord): CardControlFeature[] {
  // The array order is the display order, and the hooks must run in the same order on every
  // render, so filter the results rather than skipping a call. For a shipped card, the lock and
  // travel features are built here but removed below.
  const features = [
    useCardLockedFeature(card),
    useReplaceACardFeature(card),
    useTravelNotesFeature(card),
    useLimitIncreaseFeature(card),
  ];
  return features.filter(({ shouldRender }) => shouldRender);
}

/**
 * The row's texts name the action that a press performs, while the switch shows the current state:
 * a locked card reads "Unlock card" with the switch on. The row is hidden only while the card is
 * shipped, so a damaged card keeps it. The switch is disabled while `loading` is true.
 */
function useCardLockedFeature({ id, state }: CardRecord): ToggleFeature {
  const { t } = useL10n();
  const { isLocked, loading, send } = useLockCard(id, state);
  const cardName = useCardDisplayName()(id);
  const texts = isLocked
    ? {
        label: t('card-feature-unfreeze', 'Unlock card'),
        description: t('card-feature-unfreeze-description', 'Instantly unblock card usage'),
        accessibilityHint: t('card-controls-label-verbose-unlock', 'Tap to unlock this card'),
      }
    : {
        label: t('card-feature-freeze', 'Lock card'),
        description: t('card-feature-freeze-description', 'Instantly block card usage'),
        accessibilityHint: t('card-controls-label-verbose-lock', 'Tap to lock this card'),
      };
  return {
    key: 'lock_card',
    type: 'toggle_feature',
    ...texts,
    // Screen readers announce the switch's state after the label, so the label is the same for a locked card.
    accessibilityLabel: `${t('card-controls-label-lock', 'Lock this card')}, ${cardName}`,
    icon: 'lock',
    testID: 'card-status',
    shouldRender: state !== 'shipped',
    onPress: send,
    isSwitchActive: isLocked,
    isSwitchDisabled: loading,
  };
}

/**
 * The row stays visible for a damaged card, but a press then shows a toast instead of opening the
 * replacement screen. ATM cards never get the row, even when the feature flag is on.
 */
function useReplaceACardFeature({ id, state, card_type }: CardRecord): BaseFeature {
  const { t } = useL10n();
  const { isMobileEnabled } = useFeature();
  const { navigate } = useNavigate();
  const { throwToast } = useToasts();
  const sayItIsOnItsWay = () => {
    const message = t(
      'card-controls-toast-error-replace-card',
      'Your new card is already on the way. Please wait 7 days for it to arrive before contacting Support.',
    );
    throwToast({ kind: 'error', message });
  };
  return {
    key: 'replace_card',
    type: 'base_feature',
    label: t('card-feature-replace', 'Replace card'),
    description: t('card-feature-replace-description', 'Lost, stolen, damaged, or not received'),
    icon: 'credit-card1',
    testID: 'card-replace',
    shouldRender: isMobileEnabled('mobile_card_controls_replace') && card_type !== 'atm',
    onPress: state === 'damaged' ? sayItIsOnItsWay : () => navigate('CardReplace', { id }),
  };
}

/**
 * Needs both the feature flag and the state 'normal', so locking a card also removes this row
 * until the card is unlocked.
 */
function useTravelNotesFeature({ id, state }: CardRecord): BaseFeature {
  const { t } = useL10n();
  const { isMobileEnabled } = useFeature();
  const { navigate } = useNavigate();
  return {
    key: 'travel_notes',
    type: 'base_feature',
    label: t('card-controls-label-feature-row-travel-note', 'Set travel notice'),
    description: t('card-controls-description-feature-row-travel-note', 'Share your travel plans'),
    icon: 'plane',
    testID: 'card-travel-notes',
    shouldRender: isMobileEnabled('mobile_card_travel_notes') && state === 'normal',
    onPress: () => navigate('CardTravelNote', { id }),
  };
}

/**
 * Takes the whole record because the module's eligibility check needs the card as well as the
 * enabled limits. The screen itself receives just the id.
 */
function useLimitIncreaseFeature(card: CardRecord): BaseFeature {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const { limitsEnabled } = useCardLimitIncreaseFeatures();
  return {
    key: 'limit_increase',
    type: 'base_feature',
    label: t('card-controls-label-feature-row-limit-increase', 'Increase limit'),
    description: t('card-controls-description-feature-row-limit-increase', 'Request a temporary increase'),
    icon: 'filter-2',
    testID: 'card-limit-increase',
    shouldRender: modules.cardLimitIncrease.hasLimitIncreaseFeature(limitsEnabled, card),
    onPress: () => navigate('CardLimitIncrease', { id: card.id }),
  };
}
