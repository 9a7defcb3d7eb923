/** Does nothing outside iOS, where action sheets are React components and close when their provider unmounts. */
export function closeActionSheet(): void {}
