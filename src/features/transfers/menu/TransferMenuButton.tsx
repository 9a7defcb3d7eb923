/*
 * Renders one entry of the transfer menu as a button, or nothing if the entry can't be used. The
 * menu key is first translated into payment types. Embedded apps and Zelle then go to their own
 * components, while the other types take their text, visibility and press handling from
 * useTransferMenu. An unknown key yields no payment types and so no button.
 */
import { StyleSheet, View } from 'react-native';
import { ZelleLauncher, ZelleLogo } from '@/features/partners';
import { useInstitution, useInstitutionHelpers } from '@/library';
import { ButtonSection } from '@/ui/cards/ButtonSection';
import { useTextScale } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { institutionMenuToMoM } from './moneyMovements';
import type { TransferMenuOption } from './transferMenu';
import { opensTransferScreen, type ScreenMovement } from './useLaunchTransferFlow';
import { useMenuText } from './useMenuText';
import { useTransferMenu } from './useTransferMenu';

const HEIGHT = 96;

/**
 * The key type ties this table to the routes in useLaunchTransferFlow: a payment type that gets a
 * screen there must get an icon here, or the code doesn't compile.
 */
const ICONS: Record<ScreenMovement, { icon: string; iconSize: number }> = {
  transfers: { icon: 'transfer-arrows', iconSize: 20 },
  billpay: { icon: 'dollar-bill-line', iconSize: 25 },
  m2m: { icon: 'users', iconSize: 24 },
  wires: { icon: 'wires', iconSize: 24 },
  'ach-payments': { icon: 'bank', iconSize: 24 },
  'loan-optionality': { icon: 'loan', iconSize: 24 },
  'loan-by-card': { icon: 'loan', iconSize: 24 },
};

/** Button for an entry of the transfer menu. Hidden if the member or this build doesn't support the entry. */
export function TransferMenuButton({ type: menuKey, client_id: clientId }: TransferMenuOption) {
  const { isShown, getText, launch } = useTransferMenu();
  const types = institutionMenuToMoM(menuKey);
  // Embedded apps and Zelle have no route, so both must be handled before the lookup below, which
  // would filter them out.
  if (types.includes('vaf')) {
    return <EmbeddedAppButton clientId={clientId} />;
  }
  if (types.includes('zelle')) {
    return <ZelleButton />;
  }
  // Order matters if an entry has several types. 'loan' gives 'loan-by-card' and then
  // 'loan-optionality', and the first enabled one becomes the button. The filter also narrows the
  // type for ICONS and launch.
  const type = types.filter(opensTransferScreen).find(isShown);
  if (!type) {
    return null;
  }
  return (
    <ButtonSection
      {...getText(type)}
      {...ICONS[type]}
      height={HEIGHT}
      testID={`transfer-menu-${type}`}
      onPress={(enable) => launch(type, enable)}
    />
  );
}

function ZelleButton() {
  const { title, subtext } = useMenuText()('zelle');
  // The logo grows with the text beside it: a scale of 1.5 makes its size 30 instead of 20.
  const textScale = useTextScale();
  return (
    <ZelleLauncher>
      {({ launch }) => (
        <ButtonSection
          title={title}
          renderTitle={() => (
            <View style={styles.zelle}>
              <ZelleLogo size={20 * textScale} />
              <TextComponent style={styles.registered}>®</TextComponent>
            </View>
          )}
          subtext={subtext}
          height={HEIGHT}
          testID="transfer-menu-zelle"
          onPress={launch}
        />
      )}
    </ZelleLauncher>
  );
}

/** Button that opens one of the institution's embedded apps. */
function EmbeddedAppButton({ clientId }: { clientId?: string }) {
  // Finds no app while the institution is absent or if none has this id, and then the entry stays
  // hidden.
  const app = useInstitution()?.apps?.find(({ client_id }) => client_id === clientId);
  const { updateAuthenticatingInstitutionApp } = useInstitutionHelpers();
  if (!app) {
    return null;
  }
  return (
    <ButtonSection
      title={app.name}
      subtext={app.tagline}
      icon={app.image || 'dollar-bill-line'}
      fallbackIcon="dollar-bill-line"
      height={HEIGHT}
      onPress={(enable) => {
        // Stores the chosen app in shared state before the button is released. This handler itself
        // doesn't navigate.
        updateAuthenticatingInstitutionApp(app);
        enable();
      }}
    />
  );
}

const styles = StyleSheet.create({
  zelle: { flexDirection: 'row', minHeight: 25, alignItems: 'center' },
  registered: { alignSelf: 'flex-start', marginLeft: 2, fontSize: 10, lineHeight: 12 },
});
