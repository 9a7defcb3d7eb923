/*
 * Keeps the open state of one template card's menu and provides the handlers for its entries.
 * Editing navigates at once, while deleting first opens a confirmation drawer.
 */
import { useState } from 'react';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { entities } from '@/library';
import { triggerHaptic } from '@/platform/haptics';
import { useSimpleConfirmationDrawer } from '@/ui/drawers';

export function useTemplatePreviewContainer(templateId: string) {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const { deleteTemplate, loading } = entities.fedwireTemplates.useDeleteTemplateRequest();
  const confirmation = useSimpleConfirmationDrawer({
    title: t('wire-template-title-delete', 'Delete template?'),
    description: t(
      'wire-template-description-delete',
      'Are you sure you want to delete this template? This cannot be undone.',
    ),
    confirmLabel: t('wire-template-button-confirm-delete', 'Yes, delete'),
    cancelLabel: t('wire-button-cancel', 'Cancel'),
    // Runs when the member confirms in the drawer. Choosing Delete in the menu sends no request
    // yet.
    confirmAction: () => deleteTemplate(templateId),
    loading,
  });
  const [isFloatOpen, setIsFloatOpen] = useState(false);
  const toggleIsOpen = () => setIsFloatOpen((isOpen) => !isOpen);
  // Wraps an action so that it gives haptic feedback, runs and then closes the menu. Toggling
  // amounts to closing here, because the entries are rendered only while the menu is open.
  const choose = (open: () => void) => () => {
    triggerHaptic('selection');
    open();
    toggleIsOpen();
  };
  return {
    isFloatOpen,
    toggleIsOpen,
    onEditTemplate: choose(() => navigate('AddOrEditTemplate', { templateId })),
    onDelete: choose(confirmation.open),
  };
}
