import type { GallerySection } from './section';
import * as buttons from './sections/buttons';
import * as layout from './sections/layout';
import * as images from './sections/images';
import * as panels from './sections/panels';
import * as text from './sections/text';

/** Each group of components has its file, which exports its sections. */
export const groups: Record<string, { sections: GallerySection[] }> = { layout, text, buttons, images, panels };
