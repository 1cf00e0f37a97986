import { Image, Pressable, type ImageSourcePropType } from 'react-native';

interface Props {
  /** What the picture says, for those who can't see it. */
  name: string;
  icon: ImageSourcePropType;
  size?: number;
  onPress: () => void;
}

/** A control that shows only a picture. */
export const IconButton = ({ name, icon, size = 24, onPress }: Props) => (
  <Pressable role="button" aria-label={name} hitSlop={12} onPress={onPress}>
    <Image source={icon} style={{ width: size, height: size }} />
  </Pressable>
);
