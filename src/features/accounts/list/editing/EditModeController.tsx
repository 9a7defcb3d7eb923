import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect } from 'react';
import { EditMode } from './changes';
import { useEditModeContext } from './EditModeContext';
import { EditModeLauncher } from './EditModeLauncher';

/** The ways back, each of which leaves the edit mode before it leaves the list. */
const BACK = ['GO_BACK', 'POP'];

/** Gives the header of the list its menu, and draws nothing itself. */
export function EditModeController() {
  const navigation = useNavigation();
  const { isEditing, setMode } = useEditModeContext();
  useEffect(() => {
    navigation.setOptions({ headerRight: () => !isEditing && <EditModeLauncher setMode={setMode} /> });
  }, [navigation, isEditing, setMode]);

  usePreventRemove(isEditing, ({ data: { action } }) => {
    setMode(EditMode.NONE);
    if (!BACK.includes(action.type)) {
      navigation.dispatch(action);
    }
  });
  return null;
}
