// The browser presses its own controls only, and react-native-web leaves these out.
const PRESSED_BY: Record<string, string> = {
  ' ': '[role=checkbox], [role=radio], [role=switch], [role=tab]',
  Enter: '[role=link]:not(a)',
};

/** Lets people without a mouse press what has the focus, with the key that its role is known for. */
export function pressWithKeys(document: Document): void {
  document.addEventListener(
    'keydown',
    (event) => {
      const pressed = PRESSED_BY[event.key];
      const control = document.activeElement;
      if (!pressed || event.repeat || !control?.matches(pressed)) return;
      event.preventDefault();
      (control as HTMLElement).click();
    },
    true,
  );
}
