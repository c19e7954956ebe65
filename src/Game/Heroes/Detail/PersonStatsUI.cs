namespace Yunfan.Game;

public class PersonStatsUIView : UIViewBase
{
    public ButtonScaler btn_return;
    public FreeAppendScrollView mainList;
    public Node personEquipPanel;
}

/// <summary>All attributes of a hero in their groups, and the skill that each piece of his gear gives him.</summary>
public class PersonStatsUI : UIPageRelateView<PersonStatsUIView>
{
    const int RES_TITLE = 400030, RES_STAT_ITEM = 400031, Columns = 2;
    const float GapAcross = 10, GapDown = 7;

    static readonly string[] TITLE_NAME_LIST = ["PersonStatsUITitleBasicStat", "PersonStatsUITitleSPStat"];

    readonly List<(TablePersonAttributeType Row, float Value)> _statsList = [];

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_return);
        var hero = args.Arg<PersonVo>(0);
        Show(hero);
        Listen(EventName.EVENT_PERSON_DETAIL_ATTRIBUTE_UPDATE, _ => Show(hero));
    }

    void Show(PersonVo hero)
    {
        ShowAttributes(hero);
        var slots = TableDataManager.GetAll<TablePersonEquipItemType>().OrderBy(static slot => slot.detailsSortTag);
        foreach (var (cell, slot) in view.personEquipPanel.Children.Zip(slots))
            cell.View<PersonStatsEquipItem>().SetData(slot, hero?.GetEquip2022ByEquipItemType((EquipItemType)slot.id));
    }

    void ShowAttributes(PersonVo hero)
    {
        _statsList.Clear();
        var rows = TableDataManager.GetAll<TablePersonAttributeType>();
        foreach (var row in rows.OrderBy(static row => (row.detailShowType, row.detailSortTag, row.AttributeType)))
            if (hero != null && hero.IsNeedDisplayOnDetails(row, out float value)) _statsList.Add((row, value));

        view.mainList.Init(Fill);
        foreach (var group in _statsList.Index().GroupBy(static stat => stat.Item.Row.detailShowType))
        {
            view.mainList.Append(RES_TITLE, group.Key - 1, bEnableClick: false);
            foreach (var (index, _) in group) view.mainList.Append(RES_STAT_ITEM, index, Columns, GapAcross, GapDown, bEnableClick: false);
        }
        view.mainList.ShowList();
    }

    void Fill(Node cell, int resource, int index)
    {
        if (resource == RES_STAT_ITEM) cell.View<PersonStatsStatItem>().SetData(_statsList[index].Row, _statsList[index].Value);
        else cell.GetInChildren<Label>().Text = index < TITLE_NAME_LIST.Length ? WordConfig.GetText(TITLE_NAME_LIST[index]) : "";
    }
}

public class PersonStatsStatItem : UIViewBase
{
    public Image _imgIcon;
    public Label _textName, _textVal;

    public void SetData(TablePersonAttributeType row, float value)
    {
        _imgIcon.Sprite = SpriteManager.GetPersonPropIcon(row.IconId);
        _textName.Text = row.simpleName;
        _textVal.Text = row.IsRate ? $"{(value / 100).Plain()}%" : $"{(long)MathF.Ceiling(value)}";
        _textVal.Color = value > 0 ? UIColors.Text : UIColors.Soft;
    }
}

public class PersonStatsEquipItem : UIViewBase
{
    public Label _textSlotName, _textEquipSkillName;
    public Image _imgSkillBg, _imgSkillIcon;
    public ButtonScaler _btn;

    public void SetData(TablePersonEquipItemType slot, ItemVo gear)
    {
        int skillId = gear?.personEquipVo2022?._EffectSkillVo.FirstOrDefault()?.skill_id ?? 0;
        var skill = TableDataManager.GetById<TablePersonEquipSkill>(skillId, false);
        (_textSlotName.Text, _textEquipSkillName.Text) = (slot.name, skill?.Name ?? "暂无技能");
        _btn.onClick = skill == null ? null : () => UIManager.Instance.OpenPage(nameof(PersonEquipSkillInfoUI2022), skillId);
        _imgSkillIcon.Node.Active = skill != null;
        _imgSkillBg.Sprite = skill == null ? SpriteManager.GetItemRank(0) : SpriteManager.GetPersonEquipSkillBg(skill.Rank);
        if (skill != null) _imgSkillIcon.Sprite = SpriteManager.GetPersonEquipSkillIcon(skill.IconId);
    }
}
