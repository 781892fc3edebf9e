import type { GallerySection } from './section';
import * as accounts from './sections/accounts';
import * as blocks from './sections/blocks';
import * as booking from './sections/booking';
import * as buttons from './sections/buttons';
import * as choices from './sections/choices';
import * as device from './sections/device';
import * as images from './sections/images';
import * as inputs from './sections/inputs';
import * as layout from './sections/layout';
import * as loaded from './sections/loaded';
import * as panels from './sections/panels';
import * as tasks from './sections/tasks';
import * as text from './sections/text';

/** Each group of components has its file, which exports its sections. */
export const groups: Record<string, { sections: GallerySection[] }> = {
  layout,
  text,
  buttons,
  images,
  panels,
  inputs,
  choices,
  blocks,
  loaded,
  booking,
  accounts,
  tasks,
  device,
};
