import { createElement } from 'react';
import type { ReactElement } from 'react';
import type { ShapeProps, TextShapeProps, VectorProps } from './types';

/**
 * The browser draws vectors by itself: its own elements take the same properties
 * and spare the first page the drawing library.
 */
const shape =
  <Props extends object = ShapeProps>(element: string) =>
  (props: Props): ReactElement =>
    createElement(element, props);

export const Path = shape('path');
export const Circle = shape('circle');
export const Ellipse = shape('ellipse');
export const Rect = shape('rect');
export const Line = shape('line');
export const G = shape('g');
export const Defs = shape('defs');
export const LinearGradient = shape('linearGradient');
export const Stop = shape('stop');
export const Text = shape<TextShapeProps>('text');

/** Drawings are decoration: what they say stands in the label of the control or in the text beside them. */
export function Svg(props: VectorProps) {
  return createElement('svg', {
    'aria-hidden': true,
    ...props,
    style: { display: 'block', flexShrink: 0 },
  });
}
