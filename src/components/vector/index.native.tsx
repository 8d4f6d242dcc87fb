export { Circle, Defs, Ellipse, G, Line, LinearGradient, Path, Rect, Stop, Svg, Text } from 'react-native-svg';
