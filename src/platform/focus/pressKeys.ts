// The browser presses its own controls only, and react-native-web leaves these out.
const PRESSED_BY: Record<string, string> = {
  ' ': '[role=checkbox], [role=radio], [role=switch], [role=tab]',
  Enter: '[role=link]:not(a)',
};

const STEPS: Record<string, number> = { ArrowUp: -1, ArrowDown: 1 };

/** In a column to choose from, arrows choose what stands beside. */
function turn(chosen: Element, step: number): boolean {
  const options = [...(chosen.closest('[aria-orientation=vertical]')?.querySelectorAll('[role=radio]') ?? [])];
  const next = options[options.indexOf(chosen) + step] as HTMLElement | undefined;
  next?.focus();
  next?.click();
  return options.length > 0;
}

/** Lets people without a mouse press what has the focus, with the key that its role is known for. */
export function pressWithKeys(document: Document): void {
  document.addEventListener(
    'keydown',
    (event) => {
      const pressed = PRESSED_BY[event.key];
      const control = document.activeElement;
      const step = STEPS[event.key];
      if (step && control && turn(control, step)) event.preventDefault();
      if (!pressed || event.repeat || !control?.matches(pressed)) return;
      event.preventDefault();
      (control as HTMLElement).click();
    },
    true,
  );
}
