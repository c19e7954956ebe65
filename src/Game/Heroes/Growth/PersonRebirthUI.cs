namespace Yunfan.Game;

public class PersonRebirthUIView : UIViewBase
{
    public ButtonScaler BtnClose, btnCancle, btnOk;
    public PersonItemNew before, after;
    public ExpandTipsCircularScrollView scrollRewardList, personList;
    public Node materialArea;
    public Image consumeIcon;
    public Label consumeNum;
}

/// <summary>Lets a hero begin anew for diamonds, and shows beforehand what comes back of his levels and stars.</summary>
public class PersonRebirthUI : UIPageRelateView<PersonRebirthUIView>
{
    PersonVo hero;

    public override bool IsCanOpen(object[] args) => args is [PersonVo, ..];

    public override void OnShow(object[] args)
    {
        hero = args.Arg<PersonVo>(0);
        CloseBy(view.BtnClose, view.btnCancle);
        view.btnOk.onClick = Confirm;
        view.btnOk.AvailableAtPrice((MoneyItems.Diamonds, HeroCosts.RebirthPrice.Diamonds));
        Listen(EventName.EVENT_PERSON_REBIRTH_UPDATE, _ => UIManager.Instance.ClosePage(ID));

        view.before.SetData(hero.tabPerson, hero.star, hero.level);
        view.after.SetData(hero.tabPerson, hero.tabPerson.starNum, level: 1);
        ShowReturns(HeroCosts.OfRebirth(hero.Growth with { Level = hero.level }));
        var (item, price) = HeroCosts.RebirthPrice;
        view.consumeIcon.Node.Parent.Active = item > 0 && price > 0;
        if (item > 0) (view.consumeIcon.Sprite, view.consumeNum.Text) = (SpriteManager.GetItem(item), price.ToString());
    }

    void ShowReturns(HeroCosts.StarCosts returns)
    {
        List<PersonStarMaterialVo> materials =
            [.. returns.StarItems.Select(static item => new PersonStarMaterialVo(null, new() { itemId = item.Item }, (int)item.Count))];
        if (returns.Copies > 0) materials.Insert(0, new(new(hero.tabPerson), num: returns.Copies));
        if (returns.Copies > 0) LogReturn(hero.personId, returns.Copies);
        foreach (var (item, count) in returns.StarItems) LogReturn(item, count);
        view.materialArea.Active = materials.Count > 0;
        view.personList.Init((cell, index) => cell.Get<PersonStarUpItemNew>().SetDataMaterial(materials[index - 1]));
        view.personList.ShowList(materials.Count);

        var items = returns.Money.ToItemInfos();
        view.scrollRewardList.Init((cell, index) => cell.Get<HangUpRewardItem>().SetData(items[index - 1]));
        view.scrollRewardList.ShowList(items.Count);
    }

    static void LogReturn(int id, long count) => ZOLogger.Log(E_ZOLogType.Person, "重生预览{0}+{1}", id, count);

    void Confirm()
    {
        if (!OwnedPrice.CanPayOrShowSource((MoneyItems.Diamonds, HeroCosts.RebirthPrice.Diamonds)))
            TipsUIManager.Instance.ShowWordsById(WordIds.TooFewDiamonds);
        else if (hero.IsLifeTreePos()) MsgBoxUI.Ask("该勇士已在名人堂，是否卸下", () => PersonUnlockRemoveQueueUI2022.TakeOffLifeTree(hero));
        else if (hero.tradePortTaskId > 0) UIManager.Instance.OpenPage(nameof(PersonRebirthTipsUI), hero, E_RebirthTipsType.TradePortTask);
        else if (hero.buildingObjId > 0) UIManager.Instance.OpenPage(nameof(PersonRebirthTipsUI), hero, E_RebirthTipsType.BuildIngTask);
        else PersonSystem.Instance.SendRebirth(hero.id);
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) =>
        guideEnum == E_GuideEnum.PersonRebirthUI_OKBtn ? new(view.btnOk.Node) : base.GetGuideTargetByGuideName(guideEnum);
}

/// <summary>Asks once more before a hero who is at work is reborn. Its arguments: the hero and his work.</summary>
public class PersonRebirthTipsUI : UIPageRelateView<HeroQuestionView>
{
    public override bool IsCanOpen(object[] args) => args is [PersonVo, ..];

    public override void OnShow(object[] args)
    {
        CloseBy(view.BtnClose, view.bg_return, view.btnCancel);
        view.btnOk.onClick = () => PersonSystem.Instance.SendRebirth(args.Arg<PersonVo>(0).id);
        view.Desc.Text = args.Arg<E_RebirthTipsType>(1) == E_RebirthTipsType.BuildIngTask
            ? "该勇士入驻建筑中，是否继续重置?" : "该勇士在贸易任务中，是否继续重置?重置不影响贸易任务";
        Listen(EventName.EVENT_PERSON_REBIRTH_UPDATE, _ => UIManager.Instance.ClosePage(ID));
    }
}
