/** Turns HTML entities, which the server's texts may hold, into the characters they stand for. */
export { decode } from 'html-entities';
