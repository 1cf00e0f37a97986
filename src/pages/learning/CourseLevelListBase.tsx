/*
 * Gives a paged list a row of chips that narrows it to one course level. The levels are loaded as
 * options, the chosen one is kept in the filters as `courseLevel`, and a tap applies it through
 * `changeLevel`.
 */
import type { ReactNode } from 'react';
import { Chips, PagedListScreen, withoutPageKeys } from '../../common';
import type { CourseLevelDTO } from './records';

export interface LevelFilters {
  /** Null for every level. */
  courseLevel: string | null;
}

export interface LevelOptions {
  levels: CourseLevelDTO;
}

/** A list under the chips of the course levels. */
export abstract class CourseLevelListBase<
  Row extends object,
  Filters extends LevelFilters = LevelFilters,
  Options extends LevelOptions = LevelOptions,
> extends PagedListScreen<Row, unknown, Filters, Options> {
  override loadChoices() {
    this.loadOptions('levels', '/biz/course/course_level', { ...withoutPageKeys, qryAll: 'Y' });
  }

  /**
   * The cast hides filters that a subclass adds, so such a subclass has to supply their first
   * values itself, as `CourseLibraryBase` does.
   */
  override initialFilters(): Filters {
    return { courseLevel: null } as Filters;
  }

  /**
   * `courseLevel` is spread last, so a level in `besides` can't override it.
   */
  changeLevel(courseLevel: string | null, besides: Partial<Filters> = {}) {
    this.applyFilters({ ...besides, courseLevel });
  }

  override renderFilters(): ReactNode {
    // Among them is one for every level, which no request names.
    const options = this.options.levels?.map(({ courseLevelCode, courseLevelName }) => ({
      value: String(courseLevelCode) === 'all' ? null : String(courseLevelCode),
      label: courseLevelName,
    }));
    // Null at first, which matches the chip whose code is 'all'. Other codes are compared as text:
    // a code of 2 becomes '2'.
    const { courseLevel } = this.state.filters;
    return <Chips options={options} value={courseLevel} onChange={(level) => this.changeLevel(level)} />;
  }
}
