/*
 * Adds a row of chips to the task list and turns the chosen chip into the audit results to ask for
 * or leave out.
 */
import { Chips } from '../../common';
import { AuditTaskListBase, type Answered } from './AuditTaskListBase';

const chips = [
  { value: 'all', label: '全部' },
  { value: '1', label: '待审核' },
  { value: '2', label: '已审核' },
];

/**
 * Every chip value needs an entry here. Waiting tasks are those with result `I`, and done ones are
 * all the others, whatever their result.
 */
const answered: { [chip: string]: Answered } = {
  all: { auditResult: null, excludeAuditResult: null },
  1: { auditResult: 'I', excludeAuditResult: null },
  2: { auditResult: null, excludeAuditResult: 'I' },
};

/** The user's tasks, narrowed to those that wait or are done. */
export abstract class AnsweredListBase extends AuditTaskListBase<{ chip: string }> {
  override initialFilters() {
    return { chip: 'all' };
  }

  override answered() {
    return answered[this.state.filters.chip];
  }

  override renderFilters() {
    return <Chips options={chips} {...this.filter('chip')} />;
  }
}
