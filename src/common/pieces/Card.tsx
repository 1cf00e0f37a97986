import { Children, Fragment, isValidElement, type ComponentProps, type ReactNode } from 'react';
import { Image, Pressable, StyleSheet, Text, View, type ImageSourcePropType } from 'react-native';
import { constants } from '../constants';
import { dateDiffHours } from '../dates';
import { isEmpty } from '../text';
import { CommonStyles } from './CommonStyles';
import { IconButton } from './IconButton';

interface CardProps {
  children: ReactNode;
  buttons?: ReactNode;
  /** The buttons' words are too long for four in a line. */
  wrapsButtons?: boolean;
  tint?: string;
}

const countOf = (buttons: ReactNode): number =>
  Children.toArray(buttons).reduce<number>((count, button) => {
    const isGroup = isValidElement<{ children: ReactNode }>(button) && button.type === Fragment;
    return count + (isGroup ? countOf(button.props.children) : 1);
  }, 0);

/** One record of a list, closed by its buttons: up to four share a line, more wrap. */
export const Card = ({ children, buttons, wrapsButtons, tint = '#ffffff' }: CardProps) => (
  <View style={[styles.card, { backgroundColor: tint }]}>
    {children}
    {buttons && (
      <View
        style={[
          CommonStyles.itemBottomBtnStyle,
          styles.buttons,
          !wrapsButtons && countOf(buttons) <= 4 && styles.oneLine,
        ]}
      >
        {buttons}
      </View>
    )}
  </View>
);

interface LineProps {
  label: string;
  value?: string | number | null;
  /** Follows a value, such as 吨. */
  unit?: string;
  /** Stands for an empty value, where it isn't 无. */
  empty?: string;
  /** Stands at the line's right end. */
  badge?: ReactNode;
}

export function Line({ label, value, unit = '', empty = '无', badge }: LineProps) {
  const text = `${label}：${isEmpty(value) ? empty : value + unit}`;
  const line = <Text style={[styles.line, !!badge && styles.beside]}>{text}</Text>;
  if (!badge) return line;
  return (
    <View style={styles.row}>
      {line}
      {badge}
    </View>
  );
}

/** Lines side by side; a fragment of several makes a column. */
export const Columns = ({ children }: { children: ReactNode }) => (
  <View style={styles.columns}>
    {Children.map(children, (column) => column && <View style={styles.column}>{column}</View>)}
  </View>
);

/** A text of several lines, under its label. */
export const LongLine = ({ label, value, empty = '无', badge }: LineProps) => (
  <>
    <Line label={label} empty="" badge={badge} />
    <Text style={styles.line}>{value || empty}</Text>
  </>
);

/** A word or two in a coloured pill. */
export const Badge = ({ text, colour = 'rgba(203, 65, 57, 0.75)' }: { text: string; colour?: string }) => (
  <Text style={[styles.badge, { backgroundColor: colour }]}>{text}</Text>
);

const looks = {
  detail: [CommonStyles.itemBottomDetailBtnViewStyle, CommonStyles.itemBottomDetailBtnTextStyle],
  edit: [CommonStyles.itemBottomEditBtnViewStyle, CommonStyles.itemBottomEditBtnTextStyle],
  delete: [CommonStyles.itemBottomDeleteBtnViewStyle, CommonStyles.itemBottomDeleteBtnTextStyle],
  free: [CommonStyles.itemBottomFreeBtnViewStyle, CommonStyles.itemBottomFreeBtnTextStyle],
  breakdown: [CommonStyles.itemBottomBreakdownBtnViewStyle, CommonStyles.itemBottomBreakdownBtnTextStyle],
} as const;

interface RowButtonProps {
  text: string;
  /** What the picture says, where the text is only a number. */
  name?: string;
  look: keyof typeof looks;
  icon?: ImageSourcePropType;
  /** Takes the place of the look's own ground. */
  ground?: string;
  /** Drawn dimmed; a tap does nothing. */
  locked?: boolean;
  /** Drawn dimmed, though it works: what it leads to is done as a rule. */
  dimmed?: boolean;
  onPress: () => void;
}

export function RowButton({
  text,
  name,
  look,
  icon,
  ground,
  locked = false,
  dimmed = locked,
  onPress,
}: RowButtonProps) {
  const [view, label] = looks[look];
  return (
    <Pressable
      role="button"
      aria-label={name}
      disabled={locked}
      style={[view, styles.button, !!ground && { backgroundColor: ground }, dimmed && CommonStyles.disableViewStyle]}
      onPress={onPress}
    >
      {icon && <Image source={icon} style={styles.icon} />}
      <Text style={label}>{text}</Text>
    </Pressable>
  );
}

type ChangeButtonProps = Pick<RowButtonProps, 'locked' | 'onPress'>;

export const DeleteButton = (props: ChangeButtonProps) => (
  <RowButton text="删除" look="delete" icon={require('../../assets/icon/iconfont/delete.png')} {...props} />
);

export const EditButton = (props: ChangeButtonProps) => (
  <RowButton text="编辑" look="edit" icon={require('../../assets/icon/iconfont/edit.png')} {...props} />
);

/** An action that a picture tells, at the lower right of a card. */
export const CornerButton = (props: ComponentProps<typeof IconButton>) => (
  <View style={styles.corner}>
    <IconButton {...props} />
  </View>
);

/** Whether a record is past the time in which it may be edited or deleted; one without a creation time never is. */
export const EditDeleteTimeLock = (row: { gmtCreated?: string }, hours = constants.editDeleteTimeLimit) =>
  dateDiffHours(new Date(), row.gmtCreated) > hours;

const styles = StyleSheet.create({
  card: {
    margin: 10,
    marginBottom: 0,
    padding: 10,
    borderWidth: 1,
    borderColor: '#E0E0E0',
    borderRadius: 6,
  },
  line: { fontSize: 16, lineHeight: 28 },
  beside: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  columns: { flexDirection: 'row', gap: 8 },
  column: { flex: 1 },
  badge: {
    maxWidth: '50%',
    paddingHorizontal: 12,
    paddingVertical: 3,
    borderRadius: 12,
    color: '#ffffff',
    fontSize: 13,
  },
  // Three stand beside each other on every phone; a fourth makes them narrower.
  buttons: { marginHorizontal: -6 },
  oneLine: { flexWrap: 'nowrap' },
  button: { flexShrink: 1, marginHorizontal: 5 },
  icon: { width: 18, height: 18 },
  corner: { position: 'absolute', right: 12, bottom: 12 },
});
