/** The colours of this build: the institution's own, the greys and the status colours, by name and in groups. */
export * as Colors from './palette';
