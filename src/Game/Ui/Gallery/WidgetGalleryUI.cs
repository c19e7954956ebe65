namespace Yunfan.Game;

public class WidgetGalleryUIView : UIViewBase
{
    public ButtonScaler btnReturn, btnAmber, grayAmber, grayLeaf, btnAsk, btnToast, btnReward, btnItems, btnText;
    public ButtonScaler btnPower, btnEarnings, btnTask, btnNews, btnRare, btnFly, btnCoins, btnSum, btnClouds, btnWait, btnGift;
    public ButtonScaler btnAttack;
    public TabSelection tabs;
    public TextInput inputName;
    public Toggle switchSound, switchMusic, checkAgree;
    public MiscStars stars, heroStars;
    public ProgressBar barLeaf, barAmber, barCoral, barSky;
    public TextDance textDance;
    public EmojiText chatLine;
    public PropItem item1, item2, item3, item4, item5;
    public MailPropItem namedItem;
    public HeadCtrl face;
    public ListDropDownHelper dropDown;
    public ExpandTipsCircularScrollView list, heroes;
    public TiledImage tiles;
    public SimpleMeshDupCtrl copies;
    public AttackLineIndicator aim;
    public Slider angle;
    public UIModelCtrl figure;
}

public class GalleryHeroView : UIViewBase
{
    public Image imgRank, imgIcon, imgPersonType, mask, Aptitude;
    public Label lv, textName;
    public MiscStars starList;
}

/// <summary>Shows each widget in its states, to choose from for a new page. Only testers open it.</summary>
public class WidgetGalleryUI : UIPageRelateView<WidgetGalleryUIView>
{
    const int ListCount = 1000;

    List<int> items = [];
    List<TablePerson> heroes = [];

    public override void OnShow(object[] args)
    {
        items = [.. (TableDataManager.GetAll<TableItems>() ?? []).Select(row => row.id)];
        CloseBy(view.btnReturn);
        view.grayAmber.Available = view.grayLeaf.Available = false;
        view.tabs.SetTabIndex(1, true);
        view.tabs.AddCloseIdString(3, "15级开放");
        view.switchSound.Show(true);
        view.checkAgree.Show(true);
        view.stars.SetStar(3);
        view.heroStars.SetPersonStar(8);
        view.barLeaf.SetPercentage(.64f);
        view.barAmber.SetPercentage(.9f);
        view.barCoral.SetPercentage(.3f);
        view.barSky.SetPercentage(.8f);
        view.textDance.SetNum(864_000, 1, 0, 2);
        view.chatLine.SetText("一起出海吧[#1][#2] 到 [-2#商店] 看看$#3FA7F0|shop");
        view.chatLine.OnHrefClick = (_, id, parameter) => TipsUIManager.Instance.Show($"链接{id}：{parameter}");
        PropItem[] cells = [view.item1, view.item2, view.item3, view.item4, view.item5];
        for (int i = 0; i < cells.Length; i++)
            if (i < items.Count) cells[i].SetData(items[i * items.Count / cells.Length], i * i * 37L);
        if (items.Count > 0) view.namedItem.Init(items[^1], 3);
        view.list.Init(FillItem);
        view.list.ShowList(items.Count == 0 ? 0 : ListCount);
        view.dropDown.SetTipList(["全部", "综合型", "财富型", "战略型", "辅助型", "航海型", "建造型"]);
        view.dropDown.Init();
        heroes = TableDataManager.GetAll<TablePerson>() ?? [];
        if (heroes.Count > 0) view.face.SetIcon(heroes[0].iconId);
        view.heroes.Init(FillHero);
        view.heroes.ShowList(heroes.Count);
        ShowPopUps();
        ShowFlights();
        ShowPictures();
    }

    void ShowPopUps()
    {
        List<ItemInfo> gains = [.. items.Take(7).Select((id, i) => new ItemInfo(id, i * 5 + 1))];
        view.btnAsk.onClick = () => MsgBoxUI.ShowConfirmation("出海", "要带上今天的补给再出发吗？", "带上", "不用");
        view.btnToast.onClick = () => TipsUIManager.Instance.Show("背包已整理");
        view.btnReward.onClick = () => TipsUIManager.Instance.ShowAwardPageUI(gains);
        view.btnItems.onClick = () => Open(nameof(CommonItemListUI), "今日补给", gains);
        view.btnText.onClick = () =>
            Open(nameof(CommonTextUI), "规则", string.Join("\n\n", Enumerable.Repeat("每天清晨，港口会送来一批补给。先到先得，余下的留给第二天。", 20)));
        view.btnPower.onClick = () => Open(nameof(CombatPowerTipUI), 12_840, 13_026);
        view.btnEarnings.onClick = () => Open(nameof(CombatMakeMoneyTipUI), 86_400, 90_000);
        view.btnTask.onClick = () => Open(nameof(ToastTaskCompTipUI), "任务完成", "建造3座面包房");
        view.btnNews.onClick = () => Open(nameof(NoticeUI), "岛民们今晚八点在灯塔下放烟花，欢迎各位岛主前来观看！");
        view.btnRare.onClick = () => Open(nameof(UniqueGetPop), gains[0]);
        view.btnGift.onClick = () => TipsUIManager.Instance.ShowGift(gains[^1].id);
    }

    void ShowFlights()
    {
        view.btnFly.onClick = () => UIItemFlyManager.FlyWind(GlobalConst.MoneyTypeToItemId(MONEY_TYPE.Gold), 10, view.btnFly.Node.Middle);
        view.btnCoins.onClick = () => UIItemFlyManager.FlyMoney(MONEY_TYPE.Coin, 0, 20, view.btnCoins.Node.Middle);
        view.btnSum.onClick = () => UIItemFlyManager.AddMoney(MONEY_TYPE.Coin, 0, 860, view.btnSum.Node.Middle);
        view.btnClouds.onClick = () => Open(nameof(CloudLoadingUI), new CloudLoadingUI.CloudLoadingUIParam(true, () =>
            Tween.Call(.5f, () => Open(nameof(CloudLoadingUI), new CloudLoadingUI.CloudLoadingUIParam(false)))));
        view.btnWait.onClick = () =>
        {
            LoadingUI.__Show();
            Tween.Call(2, LoadingUI.__Close);
        };
    }

    void ShowPictures()
    {
        view.tiles.Texture = SeaLayer.Cut(Sprite.Find("Effects/heart"));
        view.copies.DuplicateMesh(new(2, 1));
        view.angle.ValueChanged = angle => view.aim.m_Angle = angle;
        view.angle.Value = 35;
        if (heroes.Count == 0) return;
        var moves = new LegacyAnimation(view.figure.Show(heroes[0].modelResID).Body.GetInChildren<Animator>());
        view.btnAttack.onClick = () => moves.Play("attack");
    }

    static void Open(string page, params object[] args) => UIManager.Instance.OpenPage(page, args);

    void FillHero(Node cell, int index)
    {
        var hero = heroes[index - 1];
        var card = cell.View<GalleryHeroView>();
        card.imgRank.Sprite = SpriteManager.GetPersonRank(hero.personType);
        card.mask.Sprite = SpriteManager.GetPersonRankMask(hero.personType);
        card.imgIcon.Sprite = SpriteManager.GetPersonIcon(hero.iconId);
        card.imgPersonType.Sprite = SpriteManager.GetPersonType(hero.personType);
        card.Aptitude.Sprite = SpriteManager.GetPersonAptitude(hero.personAptitude);
        card.lv.Text = (index * 7 % 120).ToString();
        card.textName.Text = hero.personName;
        card.starList.SetPersonStar(hero.starNum);
    }

    void FillItem(Node cell, int index) => cell.Get<PropItem>().SetData(items[(index - 1) % items.Count], index, true, view.list.ScrollRectView);
}
