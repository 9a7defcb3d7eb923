import { type ComponentType, createContext } from 'react';

/** The partner's page on which members sign in at their other bank. */
interface ConnectWidgetProps {
  widget: 'connect_widget';
  /** Is given what the page tells the application, as a JSON text. */
  onEvent(event: { data: string }): void;
}

/** Comes from the feature that shows partners' pages. Without it, linking at once is offered to nobody. */
export const ConnectWidgetContext = createContext<ComponentType<ConnectWidgetProps> | undefined>(undefined);
