import type { ReactNode } from 'react';
import { Chips, PagedListScreen } from '../../common';
import type { CourseLevelDTO } from './records';

export interface LevelFilters {
  /** Null for every level. */
  courseLevel: string | null;
}

/** A list under the chips of the course levels. */
export abstract class CourseLevelListBase<
  Row extends object,
  Filters extends LevelFilters = LevelFilters,
> extends PagedListScreen<Row, unknown, Filters> {
  private levels: CourseLevelDTO[] = [];

  override loadChoices() {
    this.fetchData<CourseLevelDTO[]>('/biz/course/course_level', { qryAll: 'Y' }, (levels) => {
      this.levels = levels;
      this.forceUpdate();
    });
    super.loadChoices();
  }

  override initialFilters(): Filters {
    return { courseLevel: null } as Filters;
  }

  changeLevel(courseLevel: string | null) {
    this.applyFilters({ courseLevel } as Partial<Filters>);
  }

  override renderFilters(): ReactNode {
    // Among them is one for every level, which no request names.
    const options = this.levels.map(({ courseLevelCode, courseLevelName }) => ({
      value: String(courseLevelCode) === 'all' ? null : String(courseLevelCode),
      label: courseLevelName,
    }));
    const { courseLevel } = this.state.filters;
    return <Chips options={options} value={courseLevel} onChange={(level) => this.changeLevel(level)} />;
  }
}
