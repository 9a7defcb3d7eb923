/** All colours of this build, by name and in groups. They include the institution's colours. */
export * as Colors from './palette';
