import { StyleSheet } from 'react-native';
import { Picture } from '@/components/Picture';

/** A plan's picture beside its name: as wide for its height as on the plan's own page, so that nothing of it is cut. */
export const PlanPicture = ({ address, width }: { address: string | undefined; width: number }) => (
  <Picture address={address} style={[styles.picture, { width, height: width / 2 }]} />
);

const styles = StyleSheet.create({ picture: { borderRadius: 10 } });
