export { useLocalization as useL10n } from '@fluent/react';
export { AppLocalizationProvider } from './AppLocalizationProvider';
export { refreshResources } from './refreshResources';
export { actions, reducer } from './slice';
