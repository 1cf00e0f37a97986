/*
 * Gives the bookmark and invitation lists their common request, search bar and cards. A subclass
 * picks the list by its `flag`, which becomes a key of the request, and supplies the hint for the
 * search.
 */
import { constants, SearchBar } from '../../common';
import type { LinkedStudent } from './records';
import { StudentCard } from './StudentCard';
import { StudentListBase } from './StudentListBase';

interface Filters {
  searchKeyWord: string;
}

const attitudes = { Y: '接受邀请', N: '拒绝邀请', I: '未表态' };

/** The students whom the user's enterprise has bookmarked or invited. */
export abstract class LinkedStudentListBase extends StudentListBase<LinkedStudent, Filters> {
  override path = '/biz/collection/staff';
  override onPull = { resets: ['searchKeyWord'], asks: [] } as const;
  abstract hint: string;
  /** The flag that the list is about. */
  abstract flag: 'collectionStaff' | 'inviteStaff';

  override initialFilters(): Filters {
    return { searchKeyWord: '' };
  }

  /**
   * The flag's own name is the key: for `inviteStaff` the request carries `inviteStaff: 'Y'`.
   */
  override requestFilters() {
    return { ...this.state.filters, enterpriseId: constants.loginUser?.enterpriseId, [this.flag]: 'Y' };
  }

  override renderFilters() {
    return <SearchBar placeholder={this.hint} {...this.search('searchKeyWord')} />;
  }

  /**
   * A student who is bookmarked but not invited has nothing to answer, so the card gets no
   * attitude and leaves that line out.
   */
  override renderRow(student: LinkedStudent) {
    return (
      <StudentCard
        student={student}
        list={this}
        star={this.star(student)}
        attitude={student.inviteStaff === 'Y' ? (attitudes[student.staffAttitude] ?? attitudes.I) : undefined}
        buttons={this.inviteButton(student)}
      />
    );
  }
}
