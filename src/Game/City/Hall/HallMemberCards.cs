namespace Yunfan.Game;

/// <summary>The face of a hero as the handbook knows him.</summary>
public class HeroFaceView : UIViewBase
{
    public BasePersonItem card;

    public void SetDataMap(PersonMapVo hero) => card.SetDataMap(hero, hero.personMaxStar);
}

/// <summary>A hero who could serve.</summary>
public class MunicipaMemberChooseItem : HeroFaceView
{
    public Node selectObj, exclusiveObj;
    public Label stayInText;

    public void SetData(PersonMapVo hero, MunicipalHallVo department, bool selected)
    {
        SetDataMap(hero);
        selectObj.Active = selected;
        exclusiveObj.Active = hero.personId == department.exclusivePersonId;
        int at = MunicipalHallModel.Instance.GetStayInMunicipaDepartmentIdByPersonId(hero.personId);
        stayInText.Node.Parent.Active = at > 0;
        if (at > 0) stayInText.Text = $"{TableDataManager.GetById<TableMunicipalHallBase>(at).name}成员";
    }
}

/// <summary>A seat of a department: closed, free or taken.</summary>
public class MunicipaMemberChooseFightItem : HeroFaceView
{
    public Node personInfo, otherInfo, add, lockObj;
    public Label lockText;

    public void SetData(MunicipalHallVo department, int seat, int hero)
    {
        int level = MunicipalHallModel.LevelOf(department.tableId, seat);
        bool closed = level > LCModel.Instance.CityHallLevel;
        var person = closed ? null : PersonModel.Instance.GetPersonMapVo(hero);
        personInfo.Active = person != null;
        otherInfo.Active = person == null;
        add.Active = !closed;
        lockObj.Active = closed;
        lockText.Text = closed ? $"市政厅{level}级解锁" : "";
        if (person != null) SetDataMap(person);
    }
}
