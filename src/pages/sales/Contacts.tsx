/*
 * Holds the contact parts that the sales screens share, both for showing and for entering.
 * ProgressLines is built from the other two groups of lines, so a change to either of them shows
 * in the progress entries too. For entry, ContactFields and contactChecks belong together: one
 * draws the three fields, the other tests them.
 */
import { Line, TextField, type Check } from '../../common';
import type { Contact, SaleOpportunityTrackDTO } from './records';

interface LinesProps {
  contact: Contact;
  /** One screen has another word for the post. */
  jobLabel?: string;
}

/**
 * The empty text makes a missing value show as blank.
 */
export const ContactLines = ({ contact, jobLabel = '职务' }: LinesProps) => (
  <>
    <Line label="联系人" value={contact.contactPerson} empty="" />
    <Line label={jobLabel} value={contact.jobTitle} empty="" />
    <Line label="联系电话" value={contact.contactTel} empty="" />
  </>
);

/** Who entered something, and when. */
export const SubmitterLines = ({ record }: { record: { userName: string; gmtCreated: string } }) => (
  <>
    <Line label="提交人" value={record.userName} empty="" />
    <Line label="提交时间" value={record.gmtCreated} empty="" />
  </>
);

/** A note of how an opportunity is going. */
export const ProgressLines = ({ entry }: { entry: SaleOpportunityTrackDTO }) => (
  <>
    <ContactLines contact={entry} />
    <Line label="进展说明" value={entry.trackExplain} empty="" />
    <SubmitterLines record={entry} />
  </>
);

/**
 * Takes a key and returns the value and handler that are spread into the text field, so these
 * fields hold no state themselves.
 */
interface FieldsProps {
  /** Binds them in a dialog. */
  field: (key: keyof Contact) => { value: string | null; onChange: (text: string) => void };
}

export const ContactFields = ({ field }: FieldsProps) => (
  <>
    <TextField label="联系人" required {...field('contactPerson')} />
    <TextField label="职务" required {...field('jobTitle')} />
    <TextField label="联系电话" required placeholder="请输联系电话" {...field('contactTel')} />
  </>
);

/**
 * In each pair the first part is true when the value is missing, and the second is the message for
 * it. All three fields that ContactFields marks as required are covered; keep both in step.
 */
export const contactChecks = ({ contactPerson, jobTitle, contactTel }: Contact): Check[] => [
  [!contactPerson, '请输入联系人'],
  [!jobTitle, '请输入职务'],
  [!contactTel, '请输入联系电话'],
];
