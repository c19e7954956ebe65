namespace Yunfan.Game;

/// <summary>The heroes that a star costs: copies of the hero himself, and any others.</summary>
public class PersonUpStarPropsVo
{
    public TablePersonUpStarProps tableData;
    public bool isNeedOntology;
    public int needOntologyNum, needOntologyStar, needAnyNum, needAnyStar;

    public void FullData(TablePersonUpStarProps row)
    {
        tableData = row;
        (needOntologyNum, needAnyNum, needAnyStar) = (row.OntologyNum, row.AnyNum, row.AnyStar);
        isNeedOntology = needOntologyNum > 0;
        needOntologyStar = isNeedOntology ? row.OntologyStar : 0;
    }
}
