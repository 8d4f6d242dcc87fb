/*
 * Types the properties that the drawing elements of the browser take. Shapes share one set, text
 * adds its font settings, and the enclosing drawing has a set of its own. In the browser they go
 * to `createElement` as they are, so each key must be a name that React knows for SVG.
 */
import type { ReactNode } from 'react';

type Length = number | string;

/** What both the browser and the phones' drawing library understand. */
export interface ShapeProps {
  children?: ReactNode;
  id?: string;
  d?: string;
  x?: Length;
  y?: Length;
  x1?: Length;
  y1?: Length;
  x2?: Length;
  y2?: Length;
  cx?: Length;
  cy?: Length;
  r?: Length;
  rx?: Length;
  ry?: Length;
  width?: Length;
  height?: Length;
  fill?: string;
  fillOpacity?: number;
  fillRule?: 'evenodd' | 'nonzero';
  stroke?: string;
  strokeWidth?: number;
  strokeOpacity?: number;
  strokeLinecap?: 'butt' | 'round' | 'square';
  strokeLinejoin?: 'miter' | 'round' | 'bevel';
  strokeDasharray?: string;
  strokeDashoffset?: number;
  opacity?: number;
  transform?: string;
  offset?: Length;
  stopColor?: string;
  stopOpacity?: number;
}

export interface TextShapeProps extends ShapeProps {
  fontFamily?: string;
  fontSize?: number;
  fontWeight?: string;
  letterSpacing?: number;
  textAnchor?: 'start' | 'middle' | 'end';
}

/**
 * There is no `style` here: the browser's `Svg` sets its own after spreading these.
 */
export interface VectorProps {
  children?: ReactNode;
  width?: Length;
  height?: Length;
  viewBox?: string;
  preserveAspectRatio?: string;
}
