/*
 * Types the route parameters of the invitation steps, so that each step declares what it needs
 * from those before it, and derives the props of a step's screen from its name.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { CustomAccessLevel } from '../access/useAccessForm';
import type { UserDetailFormValues } from '../people/userDetails';

export interface InvitationSteps extends Record<string, object | undefined> {
  UserInfo: undefined;
  AccessLevel: UserDetailFormValues;
  AccessPermissions: { user: UserDetailFormValues; accessLevel: CustomAccessLevel };
}

export type StepProps<Name extends keyof InvitationSteps> = NativeStackScreenProps<InvitationSteps, Name>;
