namespace Yunfan.Game;

public class OfficialChoiceView : UIViewBase
{
    public ButtonScaler BtnClose, bg_Return;
    public ExpandTipsCircularScrollView list;
    public Node Empty;
}

/// <summary>The briefcases in the bag, those inscribed to the hero first. Opened with the hero who is to wear one.</summary>
public class OfficialChangeUI : UIPageRelateView<OfficialChoiceView>
{
    public override bool IsCanOpen(object[] args) => args is [PersonVo, ..];

    public override void OnShow(object[] args)
    {
        var hero = args.Arg<PersonVo>(0);
        var briefcases = BagConfig.Instance.GetOfficialItemListByDic()
            .OrderByDescending(briefcase => briefcase.personId == hero.personId)
            .ThenByDescending(static briefcase => briefcase.rank)
            .ToList();
        CloseBy(view.BtnClose, view.bg_Return);
        Listen(EventName.EVENT_PERSON_EQUIPOFFICIAL_CALLBACK, () => UIManager.Instance.ClosePage(ID));
        view.list.Init((cell, index) => cell.View<OfficialChangeItem>().SetData(briefcases[index - 1], hero));
        view.list.ShowList(briefcases.Count);
        view.Empty.Active = briefcases.Count == 0;
    }
}

public class OfficialChangeItem : UIViewBase
{
    public Image itemBg, itemIcon, itemRank;
    public Label itemName, lv, equipName;
    public Node itemRecommend, gridRect;
    public ButtonScaler btnEquip;

    public void SetData(OfficialVo briefcase, PersonVo hero)
    {
        itemBg.Sprite = SpriteManager.GetItemRank_N(briefcase.rank);
        itemIcon.Sprite = briefcase.Config.GetSprite();
        itemRank.Sprite = SpriteManager.GetOfficialRank(briefcase.rank);
        itemName.Text = briefcase.Config.name;
        lv.Text = $"Lv.{briefcase.level}";
        equipName.Text = new OwnedBriefcase(briefcase, null).InscribedName;
        itemRecommend.Active = briefcase.personId == hero.personId;
        var manuals = briefcase.manualVoList;
        gridRect.ShowCopies<PropItem>(manuals.Count, (frame, i) => frame.SetData(manuals[i]?.Config, 1, bEnableOpenTips: true));
        btnEquip.onClick = () => OfficialSystem.Instance.SendEquipOfficial(briefcase.id, hero.id);
    }
}

/// <summary>The manuals in the bag, for an open position. Opened with the panel type, the briefcase, its wearer or null, and the position.</summary>
public class OfficialManualChangeUI : UIPageRelateView<OfficialChoiceView>
{
    OwnedBriefcase briefcase;
    int pos;
    List<ManualVo> manuals = [];

    public override bool IsCanOpen(object[] args) => args is [_, OfficialVo, ..];

    public override void OnShow(object[] args)
    {
        (briefcase, pos) = (new(args.Arg<OfficialVo>(1), args.Arg<PersonVo>(2)), args.Arg(3, 0));
        manuals = BagConfig.Instance.GetManualItemListByDic();
        CloseBy(view.BtnClose, view.bg_Return);
        Listen(EventName.EVENT_PERSON_EQUIPOFFICIAL_CALLBACK, () => UIManager.Instance.ClosePage(ID));
        Listen(EventName.EVENT_OFFICIAL_EQUIPMANUAL_CALLBACK, () => UIManager.Instance.ClosePage(ID));
        view.list.Init(Fill);
        view.list.ShowList(manuals.Count);
        view.Empty.Active = manuals.Count == 0;
        AddScrollRectPreventSlippery(view.list.ScrollRectView);
    }

    void Fill(Node cell, int index)
    {
        var manual = manuals[index - 1];
        var row = cell.View<OfficialManualChangeItem>();
        row.Show(manual, withDescriptions: false);
        row.btnEquip.onClick = () => OfficialSystem.Instance.SendOfficialEquipManua(briefcase.Vo.id, briefcase.HeroId, pos, manual.id);
    }
}

public class OfficialManualChangeItem : ManualRow
{
    public ButtonScaler btnEquip;
}
