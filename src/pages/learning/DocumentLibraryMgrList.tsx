/*
 * Library of documents that can be narrowed by course, through the inherited filters, or by
 * department and staff member. Both sets of filters share one state, and a search by people first
 * clears the course side so that the two do not combine.
 */
import {
  DepartmentStaffFilter,
  type DepartmentOptions,
  type StaffFilters,
} from '../organisation/DepartmentStaffFilter';
import { CourseLibraryBase, noCourse, type LibraryFilters } from './CourseLibraryBase';
import type { LevelOptions } from './CourseLevelListBase';
import { DocumentCard } from './DocumentCard';
import type { DocumentDTO } from './records';

type Filters = LibraryFilters & StaffFilters;

export class DocumentLibraryMgrList extends CourseLibraryBase<DocumentDTO, Filters, LevelOptions & DepartmentOptions> {
  override title = '文档库';
  override idKey = 'documentId' as const;
  override path = '/biz/document';

  /**
   * Null stands for no department and no person chosen.
   */
  override initialFilters(): Filters {
    return { ...super.initialFilters(), departmentId: null, userId: null };
  }

  /** Shows what the chosen people wrote on all courses; this request alone names no key word, not even an empty one. */
  private searchStaff = () =>
    this.changeFilters({ ...noCourse, searchKeyWord: undefined }, () => {
      // Runs in the callback so that the cleared filters are already in place. The search must
      // come before the reset: JSON omits an undefined key word but writes a null one.
      this.searchByKeyWord();
      this.changeFilters({ searchKeyWord: null });
    });

  override renderFilters() {
    return (
      <>
        {super.renderFilters()}
        <DepartmentStaffFilter
          screen={this}
          isLabelled
          value={this.state.filters}
          onChange={(choice) => this.changeFilters(choice)}
          onSearch={this.searchStaff}
        />
      </>
    );
  }

  override renderRow(document: DocumentDTO) {
    return <DocumentCard document={document} hasCreator />;
  }
}
