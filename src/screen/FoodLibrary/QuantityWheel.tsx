import { useState } from 'react';
import type { ComponentProps } from 'react';
import { FoodScrollPicker } from '@/components/pickers/ScrollPicker';
import { wheelPickerDataStrType } from '@/domain/basics/units';

const offered = wheelPickerDataStrType.map(Number);

interface QuantityWheelProps extends Pick<
  ComponentProps<typeof FoodScrollPicker>,
  'itemHeight' | 'wrapperHeight' | 'scrollerWidth' | 'wrapperBackground'
> {
  label: string;
  quantity: number;
  onQuantity: (quantity: number) => void;
  /** Stands behind every number. */
  size?: string;
}

/** The wheel for how much of a dish. What it is given stands on it, also a quarter or fifty pieces. */
export function QuantityWheel({ label, quantity, onQuantity, size, ...look }: QuantityWheelProps) {
  const [given, setGiven] = useState({ quantity, times: 0 });
  const [shown, setShown] = useState(quantity);
  // A quantity that nobody has turned to, as after a refused change, is a new start.
  if (quantity !== shown) {
    setGiven({ quantity, times: given.times + 1 });
    setShown(quantity);
  }
  const quantities = [...new Set([...offered, given.quantity])].sort((one, other) => one - other);
  return (
    <FoodScrollPicker
      key={given.times}
      accessibilityLabel={label}
      dataSource={quantities}
      selectedIndex={quantities.indexOf(given.quantity)}
      foodaddlist={size !== undefined}
      quantity={size}
      {...look}
      onValueChange={(value) => {
        setShown(value);
        onQuantity(value);
      }}
    />
  );
}
