/*
 * Provides a drawer with the instructions for photographing a check, followed by the deposit
 * insurance logo. The hook registers a single screen, which scrolls if the text is too long.
 */
import { StyleSheet } from 'react-native';
import { DepositInsuranceLogo, DepositInsuranceLogoWrapper } from '@/features/transfers';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useL10n } from '@/l10n';
import { useDrawer } from '@/ui/drawers';
import { InstructionsList, Separator } from './InstructionsList';

/**
 * The separator is inside the logo's wrapper, so the two are shown or left out together.
 */
function InstructionsDrawerScreen() {
  return (
    <ScrollViewWithScrollContext bounces={false} contentContainerStyle={styles.page}>
      <InstructionsList context="drawer" />
      <DepositInsuranceLogoWrapper>
        <Separator />
        <DepositInsuranceLogo width={102} />
      </DepositInsuranceLogoWrapper>
    </ScrollViewWithScrollContext>
  );
}

/**
 * The title is translated here, since the drawer takes it as finished text along with the screen.
 */
export function useInstructionsDrawer() {
  const { t } = useL10n();
  const title = t('rdc-title-instructions', 'Instructions');
  return useDrawer([{ routeName: 'Instructions', component: InstructionsDrawerScreen, title }]);
}

const styles = StyleSheet.create({ page: { padding: 20 } });
