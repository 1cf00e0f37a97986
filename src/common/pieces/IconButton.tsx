import { ActivityIndicator, Image, Pressable, type ImageSourcePropType } from 'react-native';

interface Props {
  /** What the picture says, for those who can't see it. */
  name: string;
  icon: ImageSourcePropType;
  size?: number;
  /** Whether what it sends is on its way. */
  isBusy?: boolean;
  onPress: () => void;
}

/** A control that shows only a picture. */
export const IconButton = ({ name, icon, size = 24, isBusy, onPress }: Props) => (
  <Pressable role="button" aria-label={name} aria-busy={isBusy} hitSlop={12} onPress={onPress}>
    {isBusy ? (
      <ActivityIndicator color="#ffffff" style={{ width: size, height: size }} />
    ) : (
      <Image source={icon} style={{ width: size, height: size }} />
    )}
  </Pressable>
);
