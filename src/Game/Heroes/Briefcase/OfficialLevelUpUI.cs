namespace Yunfan.Game;

public class OfficialLevelUpUIView : AdvancePreviewView
{
    public ButtonScaler BtnClose, bg_return, btnLevelUp;
    public ExpandTipsCircularScrollView scrollItemList;
    public Label lv, hpValue, AttackValue, HarmReduceValue, ManualValue, addHarmReduce, btnText;
}

/// <summary>A briefcase swallows others from the bag. Opened with the panel type, the briefcase and its wearer or null.</summary>
public class OfficialLevelUpUI : UIPageRelateView<OfficialLevelUpUIView>
{
    OwnedBriefcase briefcase;
    List<OfficialVo> _officialList = [];
    MaterialChoice choice;
    int _officialVoCurLevel;

    /// <summary>The material with manuals about which the player is being asked.</summary>
    OfficialVo askedAbout;

    public override bool IsCanOpen(object[] args) => args is [_, OfficialVo, ..];

    public override void OnShow(object[] args)
    {
        briefcase = new(args.Arg<OfficialVo>(1), args.Arg<PersonVo>(2));
        CloseBy(view.BtnClose, view.bg_return);
        view.btnLevelUp.onClick = LevelUp;
        view.scrollItemList.Init(Fill, Pick);
        Listen(EventName.EVENT_PERSON_EQUIPOFFICIAL_CALLBACK, () => UIManager.Instance.ClosePage(ID));
        Listen(EventName.EVENT_OFFICIAL_LEVELUP_CALLBACK, OnAnswer);
        BeginChoice();
    }

    public override void OnFocus()
    {
        base.OnFocus();
        if (askedAbout == null) return;
        if (!OfficialSystem.Instance.OfficialLevelUpChange) choice.Drop(askedAbout);
        askedAbout = null;
        Preview();
    }

    void BeginChoice()
    {
        var vo = briefcase.Vo;
        _officialVoCurLevel = vo.level;
        choice = new(Advancement.OfBriefcases, vo.rank, vo.level, vo.upLevelExp);
        _officialList = BagConfig.Instance.GetOfficialItemListByDic().FindAll(other => other != vo);
        view.scrollItemList.ShowList(_officialList.Count);
        view.NoMaterials.Active = _officialList.Count == 0;
        view.lv.Text = $"Lv.{vo.level}";
        view.hpValue.Text = vo.hp.ToString();
        view.AttackValue.Text = vo.attack.ToString();
        view.HarmReduceValue.Text = $"{vo.harmReduce.Plain()}%";
        view.ManualValue.Text = vo.manualMaxNum.ToString();
        view.btnText.Text = choice.Now.IsTop ? "已满级" : "升级";
        Preview();
    }

    void Preview()
    {
        var (now, next) = (ValuesAt(briefcase.Vo.level), ValuesAt(choice.Outcome.Level));
        view.ShowPreview(choice, next.Hp - now.Hp, next.Attack - now.Attack);
        view.addHarmReduce.Text = choice.LevelsGained > 0 ? $"(+{(next.HarmReduce - now.HarmReduce).Plain()}%)" : "";
        view.btnLevelUp.Available = choice.Ids.Count > 0 && AdvancePreviewView.CanPay(choice.Outcome);
        view.scrollItemList.UpdateList();
    }

    /// <summary>Without its manuals, which add the same at every level.</summary>
    BriefcaseValues ValuesAt(int level)
    {
        var vo = briefcase.Vo;
        return BriefcaseRules.Values(vo.Config.tableData, BriefcaseRules.LevelRow(vo.rank, level), vo.pExclusive, []);
    }

    void Fill(Node cell, int index)
    {
        var item = cell.Get<PickableItem>();
        item.SetData(_officialList[index - 1]);
        item.SetSelect(choice.Has(_officialList[index - 1]));
    }

    void Pick(Node cell, int index)
    {
        if (choice.Now.IsTop)
        {
            TipsUIManager.Instance.Show("该公文包已经满级");
            return;
        }
        var material = _officialList[index - 1];
        choice.Toggle(material, material.level);
        Preview();
        if (!choice.Has(material) || !material.IsHaveManual()) return;
        UIManager.Instance.OpenPage(nameof(OfficialLevelUpTipsUI));
        askedAbout = material;
    }

    void LevelUp()
    {
        if (choice.Ids.Count == 0) TipsUIManager.Instance.Show("请选择材料");
        else if (!AdvancePreviewView.CanPay(choice.Outcome)) AdvancePreviewView.ShowLack(choice.Outcome);
        else OfficialSystem.Instance.SendOfficialLevelUp(briefcase.Vo.id, briefcase.HeroId, choice.Ids);
    }

    void OnAnswer()
    {
        if (briefcase.Vo.level > _officialVoCurLevel) UIManager.Instance.OpenPage(nameof(OfficialLevelUISuccessUI), briefcase.Vo);
        BeginChoice();
    }
}

public class OfficialLevelUpTipsUIView : UIViewBase
{
    public ButtonScaler BtnClose, btnOK, btnCancle, bg_return;
}

/// <summary>Asks whether a briefcase that still holds manuals shall be material. Every way out but the OK button is a no.</summary>
public class OfficialLevelUpTipsUI : UIPageRelateView<OfficialLevelUpTipsUIView>
{
    public override void OnShow(object[] args)
    {
        OfficialSystem.Instance.OfficialLevelUpChange = false;
        CloseBy(view.BtnClose, view.btnCancle, view.bg_return);
        view.btnOK.onClick = () =>
        {
            OfficialSystem.Instance.OfficialLevelUpChange = true;
            UIManager.Instance.ClosePage(ID);
        };
    }
}

public class OfficialLevelUISuccessUIView : UIViewBase
{
    public ButtonScaler bg_return, btnOk;
    public PropItem OfficiallItem;
    public Label hpValue, attackValue, HarmReduceValue, ManualValue;
}

/// <summary>Celebrates a briefcase's new level. Opened with the briefcase.</summary>
public class OfficialLevelUISuccessUI : UIPageRelateView<OfficialLevelUISuccessUIView>
{
    public override bool IsCanOpen(object[] args) => args is [OfficialVo, ..];

    public override void OnShow(object[] args)
    {
        var vo = args.Arg<OfficialVo>(0);
        CloseBy(view.bg_return, view.btnOk);
        view.OfficiallItem.SetData(vo, 1, false);
        view.hpValue.Text = vo.hp.ToString();
        view.attackValue.Text = vo.attack.ToString();
        view.HarmReduceValue.Text = $"{vo.harmReduce.Plain()}%";
        view.ManualValue.Text = vo.manualMaxNum.ToString();
    }
}
