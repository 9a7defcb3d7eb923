import { registerRootComponent } from 'expo';
import type { Button as KitButton } from '@/ui/buttons/Button';

/** The address says where the button comes from. */
function loadButton(): typeof KitButton {
  return window.location.hash === '#alone' ? require('@/ui/buttons/Button').Button : require('@/ui').Button;
}

function Page() {
  const Button = loadButton();
  return <Button label="Ready" />;
}

registerRootComponent(Page);
