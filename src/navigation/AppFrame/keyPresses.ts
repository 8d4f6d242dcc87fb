/** The key that presses a control of this role; buttons are served by the framework. */
const keys: Record<string, string | undefined> = { link: 'Enter', checkbox: ' ', radio: ' ', switch: ' ', tab: ' ' };

/** Lets people press links, boxes and tabs with the usual keys. Returns what ends it. */
export function pressByKeys(): () => void {
  const press = (event: KeyboardEvent) => {
    const control = event.target as HTMLElement;
    if (event.key !== keys[control.getAttribute('role') ?? ''] || event.repeat) return;
    if (control.matches('a, button, input')) return;
    event.preventDefault();
    control.click();
  };
  document.addEventListener('keydown', press);
  return () => document.removeEventListener('keydown', press);
}
