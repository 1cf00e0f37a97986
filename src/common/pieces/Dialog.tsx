import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { httpPost } from '../http';
import type { Check } from '../screens/RecordFormScreen';
import { isEmpty } from '../text';
import { CommonStyles, red } from './CommonStyles';
import { FormButtons } from './FormButtons';
import { getSuccessToastOpts, Overlay, showToast } from './overlay';

interface PanelProps {
  title: string;
  /** The title's ground. */
  colour?: string;
  children: ReactNode;
  /** What stands below the part that scrolls. */
  foot: ReactNode;
}

const Panel = ({ title, colour = '#F6F9FA', children, foot }: PanelProps) => (
  <View style={[CommonStyles.fullScreenKeepOut, styles.shade]}>
    <View style={styles.panel}>
      <Text role="heading" style={[styles.title, { backgroundColor: colour }]}>
        {title}
      </Text>
      <ScrollView style={styles.content} keyboardShouldPersistTaps="handled">
        {children}
      </ScrollView>
      {foot}
    </View>
  </View>
);

interface DialogProps extends Omit<PanelProps, 'foot'> {
  onClose: () => void;
}

/** Shows something over a list, until 返回. */
export const Dialog = ({ onClose, ...panel }: DialogProps) => {
  const close = (
    <Pressable role="button" style={styles.back} onPress={onClose}>
      <Text style={styles.backText}>{'返       回'}</Text>
    </Pressable>
  );
  return (
    <Overlay onBack={stayOpen}>
      <Panel {...panel} foot={close} />
    </Overlay>
  );
};

interface EntryDialogProps<Fields> extends Omit<PanelProps, 'children' | 'foot'> {
  initial: Fields;
  /** Values that arrive later: each fills its field if nothing stands or was typed there. */
  late?: Partial<Fields>;
  /** Why nothing can be changed, perhaps any more: the initial values come back, and can still be saved. */
  lock?: string;
  /** The first that fails stands in red above the buttons. */
  checks: (fields: Fields) => Check[];
  path: string;
  body: (fields: Fields) => object;
  /** The save is done, perhaps after 取消: a list closes the dialog, and asks anew where rows have changed. */
  onSaved: () => void;
  onCancel: () => void;
  /** Draws the inputs, each bound to its field as in a form. */
  children: (field: Bind<Fields>) => ReactNode;
}

type Bind<Fields> = <Key extends keyof Fields>(
  key: Key,
) => {
  value: Fields[Key];
  onChange: (value: Fields[Key]) => void;
  fixed: boolean;
};

/** Takes a few entries over a list and saves them. */
export const EntryDialog = <Fields extends object>(props: EntryDialogProps<Fields>) => (
  <Overlay onBack={stayOpen}>
    <Entries {...props} />
  </Overlay>
);

const missingIn = <Fields extends object>(fields: Fields, late: Partial<Fields> = {}) =>
  Object.fromEntries(Object.entries(late).filter(([key]) => isEmpty(fields[key as keyof Fields])));

// A component of its own inside the overlay: inputs need their text at once.
function Entries<Fields extends object>({
  initial,
  late,
  lock,
  checks,
  path,
  body,
  onSaved,
  onCancel,
  children,
  ...panel
}: EntryDialogProps<Fields>) {
  const [entered, setEntered] = useState<Partial<Fields>>({});
  const [failure, setFailure] = useState<{ text: string; lock?: string }>();
  const [isSaving, setSaving] = useState(false);
  const isOpen = useRef(true);
  useEffect(() => () => void (isOpen.current = false), []);
  const fields = lock ? initial : { ...initial, ...missingIn(initial, late), ...entered };
  const failing = checks(fields).flatMap(([fails, text]) => (fails ? text : []));
  // Told until it is put right, perhaps by a late value, or until a lock arrives.
  const note = failure && failure.lock === lock && failing.includes(failure.text) ? failure.text : lock;
  const field: Bind<Fields> = (key) => ({
    value: fields[key],
    onChange: (value) => setEntered((others) => ({ ...others, [key]: value })),
    fixed: !!lock,
  });
  const save = () => {
    if (isSaving) return;
    const [text] = failing;
    setFailure(text ? { text, lock } : undefined);
    if (text) return;
    setSaving(true);
    httpPost(
      path,
      body(fields),
      ({ code, message }) => {
        setSaving(false);
        // After 取消 another dialog may lie here, which the words would be taken for.
        const wasOpen = isOpen.current;
        if (code === 200) onSaved();
        if (wasOpen) showToast(code === 200 ? getSuccessToastOpts('保存完成') : message);
      },
      () => setSaving(false),
    );
  };
  const foot = (
    <>
      {!!note && <Text style={[CommonStyles.errorTextStyle, styles.note]}>{note}</Text>}
      <FormButtons onCancel={onCancel} onSave={save} isSaving={isSaving} />
    </>
  );
  return (
    <Panel {...panel} foot={foot}>
      {children(field)}
    </Panel>
  );
}

// Only the buttons close a dialog.
const stayOpen = () => {};

const styles = StyleSheet.create({
  shade: { width: '100%', height: '100%' },
  panel: { width: '92%', maxWidth: 500, maxHeight: '80%', borderRadius: 6, padding: 12, backgroundColor: '#ffffff' },
  title: { padding: 8, textAlign: 'center', fontSize: 17, fontWeight: 'bold' },
  content: { flexGrow: 0 },
  note: { textAlign: 'center' },
  back: { marginTop: 12, padding: 10, borderRadius: 6, alignItems: 'center', backgroundColor: red },
  backText: { color: '#ffffff', fontSize: 17 },
});
