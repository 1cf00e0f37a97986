import { createRef } from 'react';
import { FloatingButton, RecordPick, type Pull } from '../../common';
import { CourseLevelListBase, type LevelFilters, type LevelOptions } from './CourseLevelListBase';
import type { CourseDTO } from './records';

export interface LibraryFilters extends LevelFilters {
  /** Empty once the server didn't know the picked course. */
  courseId: number | '' | null;
  courseName: string;
  searchKeyWord?: null;
}

/** Lets the user pick a digital course from the wheels of levels and courses. */
class CourseTreePick extends RecordPick<CourseDTO> {
  override wheels = {
    listPath: '/biz/course/course_level_course_tree',
    pageSize: 10000,
    getPath: '/biz/course/get_course_by_level_course_name',
    nameKeys: ['courseLevelName', 'courseName'],
    noRows: '请先添加课程',
  };
}

export const noCourse = { courseId: null, courseName: '' };

/** What belongs to the courses, narrowed to a level or to one course. */
export abstract class CourseLibraryBase<
  Row extends object,
  Filters extends LibraryFilters = LibraryFilters,
  Options extends LevelOptions = LevelOptions,
> extends CourseLevelListBase<Row, Filters, Options> {
  override pageSize = 6;
  override onPull: Pull<Filters> = { resets: ['courseId', 'courseName'] };

  private courses = createRef<CourseTreePick>();

  override initialFilters(): Filters {
    return { ...super.initialFilters(), ...noCourse, searchKeyWord: null };
  }

  override requestFilters(): object {
    const { courseName, ...filters } = this.state.filters;
    return filters;
  }

  /** A course that is still looked up gives way to whatever is asked for since. */
  protected override reload() {
    this.forgetPick();
    super.reload();
  }

  override renderFloating() {
    const everyLevel = { courseLevel: null } as Partial<Filters>;
    return (
      <>
        <FloatingButton text={this.state.filters.courseName || '课程'} onPress={() => this.courses.current?.open()} />
        <CourseTreePick
          ref={this.courses}
          screen={this}
          onGroup={() => this.changeFilters(everyLevel)}
          onPick={({ courseId, courseName }) => this.applyFilters({ ...everyLevel, courseId, courseName })}
          onClear={() => this.changeFilters({ ...everyLevel, courseId: '', courseName: '' })}
        />
      </>
    );
  }
}
