using System.Numerics;

namespace Yunfan.Game;

/// <summary>The skills of a hero or monster on a page. A layout with a bar of tabs shows the passive ones on a second panel.</summary>
public sealed class PersonSkillInfo : Component
{
    public PersonActiveSkillCtrl activeSkillInfo;
    public TabSelection tabs;
    public Node passiveSkillInfo;

    /// <summary>Without a callback a click on a skill explains it; with one the callback gets its index.</summary>
    public void SetData(List<PersonSkillClientVo> skills, Action<int> onClick = null)
    {
        if (tabs)
        {
            tabs.SetTabIndex(0);
            tabs.clickDelegate = OnTabSelection;
            OnTabSelection(0);
        }
        activeSkillInfo.SetData(skills, onClick);
    }

    /// <summary>The skills that a hero of this template has at his highest level.</summary>
    public void SetDataTable(TablePerson hero) => SetData(PersonConfig.Instance.GetPersonSkills(hero, hero.level));

    void OnTabSelection(int tab) => (activeSkillInfo.Node.Active, passiveSkillInfo.Active) = (tab == 0, tab == 1);
}

/// <summary>A row of skill cells.</summary>
public sealed class PersonActiveSkillCtrl : Component
{
    const int PERSONSKILLITEMRESID = 305069;

    readonly List<PersonSkillItem> cells = [];

    public void SetData(List<PersonSkillClientVo> skills, Action<int> onClick)
    {
        while (cells.Count < skills.Count)
        {
            var cell = UILayouts.Build(PERSONSKILLITEMRESID, "");
            cell.SetParent(Node);
            cells.Add(cell.GetInChildren<PersonSkillItem>(inactive: true));
        }
        foreach (var (index, cell) in cells.Index())
        {
            bool used = cell.Node.Active = cell.Node.Parent.Active = index < skills.Count && skills[index]?.personSkillConfigVo != null;
            if (!used) continue;
            if (onClick != null) cell.Init2(index, onClick);
            else cell.Init();
            cell.SetData(skills[index]);
        }
    }

    public void SetSelectFrame(int index)
    {
        foreach (var (at, cell) in cells.Index()) cell.SetSelectFrame(at == index);
    }

    /// <summary>Where a skill's icon stands in the world; the row's own place when it shows no such skill.</summary>
    public Vector3 GetSkillItemPosBySkillId(int skillId) =>
        (cells.Find(cell => cell.Node.Active && cell.getId == skillId)?.Node ?? Node).Position;
}
