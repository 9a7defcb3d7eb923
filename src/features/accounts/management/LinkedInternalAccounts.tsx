/*
 * Shows a link to the internal account list, followed by the member numbers linked to this login.
 * The numbers come from the store, while the state of their request comes from the parent. With at
 * least one number, the list and a link button appear; without any, the placeholder presents the
 * request's state or the invitation to link one. Both buttons open the same form.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import type { useFetchIfMissing } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { selectMemberships } from '@/store/slices/memberships';
import { Button } from '@/ui/buttons/Button';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { Icon } from '@/ui/icon/Icon';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { SectionHeader } from '@/ui/sections/SectionHeader';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { MembershipsList } from './MembershipsList';
import { NoLinkedAccounts } from './NoLinkedAccounts';

interface LinkedInternalAccountsProps {
  institutionShortName: string;
  /**
   * State of the parent's request for the memberships. It is spread into the placeholder, so the
   * type follows the hook's result instead of repeating it.
   */
  known: ReturnType<typeof useFetchIfMissing>;
}

/** Linked member numbers of this institution, and a link to the account list. */
export function LinkedInternalAccounts({ institutionShortName, known }: LinkedInternalAccountsProps) {
  const { navigate } = useNavigate();
  const { t } = useL10n();
  // Stored numbers take precedence over the request: as long as there is one, the list remains
  // visible whatever `known` says.
  const hasMemberships = useSelector(selectMemberships).length > 0;
  // Used by the button under the list and by the one in the empty state, so that both read the
  // same. The name appears in the default text and again as a parameter, because a translation has
  // to insert it by itself.
  const buttonText = t('account-management-button-link-internal', `Link an Account at ${institutionShortName}`, {
    institutionShortName,
  });
  // Needs no parameters, since the form for a new member number starts empty.
  const link = () => navigate('MemberNumberAdd');
  return (
    <>
      <VTouchableOpacity onPress={() => navigate('AccountList')} style={styles.link}>
        <TextComponent p1 semiBold primary style={styles.linkText}>
          {t('account-management-link-account-list', 'View internal account list')}
        </TextComponent>
        <Icon aria-hidden icon="chevron-right" size={20} color={Colors.PRIMARY} />
      </VTouchableOpacity>
      <SectionHeader section={{ title: t('account-management-title-internal', 'LINKED INTERNAL ACCOUNTS') }} />
      <View style={styles.section}>
        {hasMemberships ? (
          <>
            <MembershipsList />
            <Button label={buttonText} onPress={link} style={styles.button} />
          </>
        ) : (
          <ListPlaceholder
            {...known}
            // Four rows are as high as the empty state, so that the accounts below stay in position.
            count={4}
            errorMessage={t(
              'account-management-error-message-internal',
              'We cannot load your linked accounts. Please tap to try again.',
            )}
          >
            <NoLinkedAccounts
              title={t('account-management-title-no-internal', 'No linked account numbers found')}
              text={t(
                'account-management-description-no-internal',
                `Link your ${institutionShortName} accounts that have a different account number so you can manage them via mobile and online banking under one login.`,
                { institutionShortName },
              )}
              buttonText={buttonText}
              onPress={link}
            />
          </ListPlaceholder>
        )}
      </View>
    </>
  );
}

/**
 * The link's height follows from its padding: 14 above and 14 below leave 24 of the 52 for the
 * text. Larger text can still stretch the row, as this is a minimum. The side padding of 20 aligns
 * the link with the section below.
 */
const styles = StyleSheet.create({
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingVertical: 14,
    paddingHorizontal: 20,
  },
  linkText: { flex: 1 },
  section: { paddingVertical: 8, paddingHorizontal: 20 },
  button: { marginVertical: 8 },
});
