/*
 * Combines the saved profiles with the session thunks for components that show or switch profiles.
 * `useLoginSwitcher` builds on `useActiveUserProfile` and returns the derived values and the bound
 * thunks as one memoized object.
 */
import { useSelector } from 'react-redux';
import { useThunkCallback } from '@/hooks/useThunkCallback';
import { useObjectMemo } from '@/library';
import { type InteractiveProfile, selectInteractiveProfiles } from '@/store/slices/userProfiles';
import {
  deactivateProfile,
  lock,
  receiveSession,
  removeProfile,
  switchProfile,
  updateUser,
} from '@/store/thunks/session';

/** Returns the profile of the signed-in member or, on the sign-in screen, of the returning member. */
export function useActiveUserProfile(): InteractiveProfile | undefined {
  // Undefined if no profile is active.
  return useSelector(selectInteractiveProfiles).find(({ active }) => active);
}

export function useLoginSwitcher() {
  const interactiveProfiles = useSelector(selectInteractiveProfiles);
  const activeProfile = useActiveUserProfile();
  // The active name falls back from name to username to an empty string, which callers can replace
  // with `||`. The button depends on inactive profiles and not on the total: one active profile
  // gives false, one inactive profile gives true.
  return useObjectMemo({
    interactiveProfiles,
    activeProfileName: activeProfile?.name || activeProfile?.username || '',
    showSwitchButton: interactiveProfiles.some(({ active }) => !active),
    receiveSession: useThunkCallback(receiveSession),
    updateUser: useThunkCallback(updateUser),
    switchProfile: useThunkCallback(switchProfile),
    deactivateProfile: useThunkCallback(deactivateProfile),
    removeProfile: useThunkCallback(removeProfile),
    lock: useThunkCallback(lock),
  });
}
