const MXEventType = {
  MX_MEMBER_ADDED: 'mxConnect:memberAdded',
  MX_EXISTING_ACCOUNT_UPDATED: 'agg_success',
  MX_MEMBER_ADDED_NATIVE: 'connect/memberConnected',
  MX_OAUTH_REQUESTED: 'connect/oauthRequested',
} as const;

const CONNECTED_TYPES: unknown[] = [
  MXEventType.MX_MEMBER_ADDED,
  MXEventType.MX_EXISTING_ACCOUNT_UPDATED,
  MXEventType.MX_MEMBER_ADDED_NATIVE,
];

interface WidgetEvent {
  isConnecting: boolean;
  /** True if the member has signed in to the other bank, so that its accounts can be linked. */
  isConnected: boolean;
  /** URL of the other bank's sign-in page, to open outside the application. */
  signInUrl?: string;
}

const NO_EVENT: WidgetEvent = { isConnecting: false, isConnected: false };

function parseJson(data: string): unknown {
  try {
    return JSON.parse(data);
  } catch {
    return null;
  }
}

/** Parses a message from the widget, which also sends many events that the application ignores. */
export function parseWidgetEvent(data: string): WidgetEvent {
  const event = parseJson(data);
  if (typeof event !== 'object' || event === null) {
    return NO_EVENT;
  }
  const { type, moneyDesktop, current, url } = event as Record<string, unknown>;
  const isSignIn = type === MXEventType.MX_OAUTH_REQUESTED && typeof url === 'string' && url !== '';
  return {
    isConnecting: current === 'connecting',
    isConnected: moneyDesktop === true && CONNECTED_TYPES.includes(type),
    ...(isSignIn && { signInUrl: url }),
  };
}
