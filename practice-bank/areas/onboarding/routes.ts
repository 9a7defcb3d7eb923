/*
 * Serves a fixed list of setup steps under a common title and description. The steps are
 * constants, so their `status` does not change when a member completes one.
 */
import type { Area } from '../../server/area.ts';

/**
 * Shared by the steps that suit both platforms; the others name a single platform.
 */
const ALL = ['app', 'web'];

/** Setup steps that the application suggests to new members. */
const PROMPTS = [
  {
    uuid: 'prompt-account',
    title: 'Link an account',
    description: 'Move money from your other bank',
    icon_name: 'link',
    event_name: 'link_external_account',
    status: 'completed',
    platforms: ALL,
  },
  {
    uuid: 'prompt-alerts',
    title: 'Set up alerts',
    description: 'Know at once when money moves',
    icon_name: 'bell',
    event_name: 'add_alerts',
    status: 'in_progress',
    platforms: ALL,
  },
  {
    uuid: 'prompt-biometrics',
    title: 'Skip the password',
    description: 'Log in with your face or finger',
    icon_name: 'fingerprint',
    event_name: 'enable_biometrics',
    status: 'in_progress',
    platforms: ['app'],
  },
  {
    uuid: 'prompt-shortcuts',
    title: 'Learn the shortcuts',
    description: 'Bank without a mouse',
    icon_name: 'command',
    event_name: 'show_shortcuts',
    status: 'in_progress',
    platforms: ['web'],
  },
];

export const onboarding: Area = (api) => {
  // Steps are sent without filtering, so the client has to select by `platforms`: of the four,
  // three are meant for the app and three for the web.
  api.get('/prompts/onboarding/', async () => ({
    title: 'Make yourself at home',
    description: 'A few steps to get the most out of your accounts.',
    prompts: PROMPTS,
  }));
};
