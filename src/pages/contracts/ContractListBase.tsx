import { Badge, Line, PagedListScreen, SearchBar, YearChips, yearFilters } from '../../common';

interface ContractFilters {
  year: number | null;
  searchKeyWord: string | null;
}

/** Who signed a contract for the own side. */
interface Signer {
  name?: string | null;
  abbreviation?: string | null;
}

/** Contracts under the year chips and a search box. */
export abstract class ContractListBase<
  Row extends { contractId: number; contractName: string },
> extends PagedListScreen<Row, undefined, ContractFilters> {
  override idKey = 'contractId' as keyof Row & 'contractId';
  override path = '/biz/contract';
  hint = '客户/合同/签订时间';
  /** What the server calls the word of the search box. */
  wordKey = 'searchKeyWord';

  override initialFilters(): ContractFilters {
    return { year: null, searchKeyWord: '' };
  }

  /** What every request of the list carries besides. */
  fixedFilters(): object {
    return {};
  }

  override requestFilters(): object {
    const { year, searchKeyWord } = this.state.filters;
    return { ...yearFilters(year), [this.wordKey]: searchKeyWord, ...this.fixedFilters() };
  }

  override renderFilters() {
    return (
      <>
        <YearChips {...this.filter('year')} />
        <SearchBar placeholder={this.hint} {...this.search('searchKeyWord')} />
      </>
    );
  }

  protected renderName({ contractName }: Row, { name, abbreviation }: Signer) {
    return <Line label="合同名称" value={contractName} badge={name && <Badge text={abbreviation || name} />} />;
  }
}
