/** Whether somebody is in the middle of a text field. */
export const isTyping = () =>
  typeof document !== 'undefined' && ['INPUT', 'TEXTAREA'].includes(document.activeElement?.tagName ?? '');
