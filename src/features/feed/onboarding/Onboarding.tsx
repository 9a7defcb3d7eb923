/*
 * Renders the onboarding card of the feed from what useOnboarding returns: nothing, a loader, or
 * the card with its steps. The data flows down from there, and presses flow back up. A pressed
 * step goes to the handler from useOnboardingEventHandler by its event name, and the dismiss
 * button scrolls the feed and then stores the dismissal. Whether the card is collapsed is local
 * state, so it starts open on each mount.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { onboarding } from '@/library';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { Card } from '@/ui/cards/FeedCard';
import { RowLoader } from '@/ui/lists/RowLoader';
import { Collapsible } from '@/ui/sections/Collapsible';
import { ToggleIcon } from '@/ui/sections/ToggleIcon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { ActionItemRow } from '../cards/ActionItemRow';
import { useOnboarding } from './useOnboarding';
import { useOnboardingEventHandler } from './useOnboardingEventHandler';

/**
 * Derived from the hook's result, so that it follows the library's type without a second
 * definition.
 */
type Prompt = ReturnType<typeof useOnboarding>['prompts'][number];

interface OnboardingProps {
  /** Called just before the card is removed, so that the feed can scroll to the top. */
  onDismissScroll: () => void;
}

/** A card with the first steps for a new member. Hidden once all steps are completed or the member dismisses it. */
export function Onboarding({ onDismissScroll }: OnboardingProps) {
  const { isEnabled, dismiss, loading, ...content } = useOnboarding();
  if (!isEnabled) {
    return null;
  }
  // The loader appears only while there are no steps yet. A later fetch, on the next focus, leaves
  // existing steps on the screen. If loading ends without steps, for example after a failed
  // request, nothing is shown.
  if (content.prompts.length === 0) {
    return loading ? (
      <View style={styles.loader}>
        <RowLoader count={3} />
      </View>
    ) : null;
  }
  // Runs only for the dismiss button. Once all steps are completed, useOnboarding dismisses the
  // card itself, without scrolling the feed.
  const leave = () => {
    onDismissScroll();
    dismiss();
  };
  return <OnboardingCard {...content} onDismiss={leave} />;
}

interface OnboardingCardProps {
  title: string;
  description: string;
  prompts: readonly Prompt[];
  onDismiss: () => void;
}

function OnboardingCard({ title, description, prompts, onDismiss }: OnboardingCardProps) {
  const { t } = useL10n();
  const takeStep = useOnboardingEventHandler();
  const [collapsed, setCollapsed] = useState(false);
  return (
    <Card testID="onboarding-card" style={styles.card}>
      <View style={styles.heading}>
        <View style={styles.texts}>
          <TextComponent p1 bold>
            {title}
          </TextComponent>
          <TextComponent p2>{description}</TextComponent>
        </View>
        <ToggleIcon
          collapsed={collapsed}
          color={Colors.PRIMARY}
          accessibilityLabel={title}
          aria-expanded={!collapsed}
          onPress={() => setCollapsed(!collapsed)}
          style={styles.toggle}
        />
      </View>
      <Collapsible collapsed={collapsed}>
        <View style={styles.steps}>
          {prompts.map((prompt) => (
            <Step key={prompt.uuid} prompt={prompt} onPress={() => takeStep(prompt.event_name)} />
          ))}
          <VTouchableOpacity onPress={onDismiss} style={styles.dismiss}>
            <TextComponent p2 semiBold primary>
              {t('onboarding-card-dismiss-button', 'Dismiss')}
            </TextComponent>
          </VTouchableOpacity>
        </View>
      </Collapsible>
    </Card>
  );
}

/**
 * A completed step stays in the list with a green background and a white icon, but can't be
 * pressed. Missing texts become empty strings.
 */
function Step({ prompt, onPress }: { prompt: Prompt; onPress: () => void }) {
  const isDone = prompt.status === onboarding.OnboardingPromptStatus.completed;
  return (
    <ActionItemRow
      icon={prompt.icon_name ?? ''}
      label={prompt.title ?? ''}
      description={prompt.description ?? ''}
      isSeparatorVisible
      disabled={isDone}
      iconBackgroundColor={isDone ? Colors.GREEN : Colors.PRIMARY_10}
      IconProps={isDone ? DONE : undefined}
      onPress={onPress}
    />
  );
}

/**
 * Kept outside the component, so that each render passes the same object.
 */
const DONE = { color: Colors.WHITE };

/**
 * The dismiss button is at least 44 high to be easy to press. Its negative bottom margin takes 8
 * of that height back from the space below.
 */
const styles = StyleSheet.create({
  loader: { marginBottom: 20, padding: 20, borderRadius: 4, backgroundColor: Colors.WHITE },
  card: { marginBottom: 20 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  toggle: {
    padding: 4,
    borderWidth: 1,
    borderRadius: 100,
    borderColor: Colors.PRIMARY,
    backgroundColor: Colors.PRIMARY_10,
  },
  steps: { paddingTop: 12 },
  dismiss: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44, marginTop: 8, marginBottom: -8 },
});
