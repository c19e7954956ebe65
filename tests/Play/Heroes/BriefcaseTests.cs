using static Yunfan.Game.GameDefines;
using static Yunfan.Tests.Outfit;

namespace Yunfan.Tests;

public sealed class BriefcaseTests : PlayTest
{
    const int Archer = 1001, ChosenInk = 102152, Pages = 134;

    readonly int heroId;

    PersonVo Hero => PersonModel.Instance.GetPerson(heroId);
    OfficialVo Worn => Hero.Official;
    static int ManualsInBag => BagConfig.Instance.GetManualItemListByDic().Count;

    public BriefcaseTests()
    {
        game.EnterCity();
        heroId = game.NewHero(Archer).id;
        game.Give((DragonCase, 1), (GreenManual, 3), (ChosenInk, 2), (Pages, 200), (Coins, 100_000));
        OnServer(player => player.State.Items.Find(static item => item.Template == DragonCase).Briefcase.Inscribed = Stargazer);
        UIManager.Instance.OpenPage(nameof(OfficialChangeUI), Hero);
        game.Do("sleep 0.5\nclick btnEquip\ngone OfficialChangeUI");
        UIManager.Instance.OpenPage(nameof(OfficialMainUI), Worn, E_EquipPanelType.Person, Hero);
        game.Pass(.5f);
    }

    void PlaceManual() => game.Do("click noManual\nsleep 0.5\nclick OfficialManualChangeUI/btnEquip\ngone OfficialManualChangeUI");

    void RecastIntoAnother(ManualVo manual)
    {
        game.Do("sleep 0.6\nclick btnRecastManual\nsleep 0.8");
        while (manual.preItemId == GreenManual) game.Do("click btnCancel\nsleep 0.6\nclick btnRecastManual\nsleep 0.8");
    }

    void AssertBothSidesAgree() => Assert.Equal(OnServer(player => player.PowerOf(player.Hero(heroId))), Hero.GetPower());

    [Fact]
    public void Its_inscribed_hero_gets_a_bonus_and_one_position_more_whose_manual_returns_to_the_bag()
    {
        Assert.Equal((1, 2000, 200), (Worn.manualUnlockNum, Worn.hp, Worn.attack));
        game.Do("text unLockLevelText 6 级");
        game.Do("""
            click changeBtn
            sleep 0.5
            click Chosen
            sleep 0.5
            click btnExclusive
            text ToastTipUI 请选择要铭刻的勇士
            click OfficialRefineUI/list/imgIcon
            sleep 2
            shot briefcase-inscribe
            click btnExclusive
            text OfficialRefineUI/name 凌风专属铭刻
            click OfficialRefineUI/btn_return
            gone OfficialRefineUI
            """);
        PlaceManual();
        PlaceManual();
        game.Do("text addHpValue (+600)\nshot briefcase-exclusive");
        Assert.Equal((2, 2600 + 2 * 120, 1), (Worn.manualUnlockNum, Worn.hp, ManualsInBag));
        AssertBothSidesAgree();

        // What a level promises is what it brings: the bonus counts there too.
        game.Give((DragonCase, 2));
        game.Do("click btnLvUp\nsleep 0.5\nclick scrollItemList/Icon#1\nclick scrollItemList/Icon#2\ntext addHp (+260)");
        game.Do("click btnLevelUp\nsleep 1\nclick OfficialLevelUISuccessUI/btnOk\nsleep 0.5\nclick OfficialLevelUpUI/BtnClose\nsleep 0.5");
        Assert.Equal(2860 + 2 * 120, Worn.hp);

        game.Do("click OfficialMainUI/btnUnLoad#3\ngone OfficialMainUI");
        var inBag = InBag<OfficialVo>(DragonCase);
        Assert.Equal((false, 1, 2200 + 120, 2), (Worn.pValid, inBag.manualUnlockNum, inBag.hp, ManualsInBag));

        // No request can name a manual in a briefcase that nobody wears.
        UIManager.Instance.OpenPage(nameof(OfficialMainUI), inBag, E_EquipPanelType.Bag);
        game.Do("wait baseInfo/btnUnLoad\ngone btnTrain");
    }

    [Fact]
    public void A_material_with_manuals_is_asked_about_and_a_no_takes_its_share_out_of_the_preview()
    {
        game.Give((DragonCase, 5));
        var filled = InBag<OfficialVo>(DragonCase, 4);
        game.Ask(() => OfficialSystem.Instance.SendOfficialEquipManua(filled.id, 0, 0, InBag<ManualVo>(GreenManual).id));

        // Each gives 200; the first two levels take 300 and 600.
        game.Do("""
            click btnLvUp
            sleep 0.5
            click scrollItemList/Icon#1
            click scrollItemList/Icon#2
            click scrollItemList/Icon#3
            click scrollItemList/Icon#4
            click scrollItemList/Icon#5
            sleep 0.5
            click btnCancle
            sleep 0.5
            text OfficialLevelUpUI/addLevel (+1)
            text consumeNum 2500
            click scrollItemList/Icon#5
            sleep 0.5
            click btnOK
            sleep 0.5
            text consumeNum 6000
            shot briefcase-level
            click btnLevelUp
            wait OfficialLevelUISuccessUI
            """);
        Assert.Equal((2, 100, 3), (Worn.level, Worn.upLevelExp, ManualsInBag));
        AssertBothSidesAgree();
    }

    [Fact]
    public void A_recast_manual_changes_the_briefcase_and_its_wearer_only_when_it_is_taken()
    {
        PlaceManual();
        var manual = Worn.manualVoList[0];
        game.Do("click btnTrain");
        RecastIntoAnother(manual);
        var offered = BagConfig.Instance.GetConfig(manual.preItemId).tableData;
        Assert.Equal(2000 + 120, Worn.hp);

        game.Do("shot manual-recast\nclick btnReplace\ntext ToastTipUI 重铸成功");
        Assert.Equal((2000 + offered.hp, 200 + offered.attack), (Worn.hp, Worn.attack));
        AssertBothSidesAgree();
        game.LogInAgain();
        Assert.Equal(offered.id, Worn.manualVoList[0].Config.id);
    }

    [Fact]
    public void The_second_half_of_a_double_tap_takes_no_recast_manual_unseen()
    {
        var manual = InBag<ManualVo>(GreenManual);
        UIManager.Instance.OpenPage(nameof(OfficialManualUI), manual, E_EquipPanelType.Bag);
        game.Pass(1);
        game.DoubleTap("btnRecastManual", aside: 70);
        Assert.NotEqual(0, manual.preItemId);
    }

    [Fact]
    public void The_merge_list_shows_a_manual_as_its_recast_has_left_it()
    {
        var manual = InBag<ManualVo>(GreenManual);
        UIManager.Instance.OpenPage(nameof(OfficialManualUI), manual, E_EquipPanelType.Bag);
        RecastIntoAnother(manual);
        game.Do("click btnReplace\nsleep 1\nclick Merge\nsleep 0.5");
        var shown = Tour.Find("pageMerge/list").GetAllInChildren<Image>().Select(static picture => picture.Sprite);
        Assert.Contains(manual.Config.GetSprite(), shown);
    }

    [Fact]
    public void Three_manuals_of_a_rank_merge_into_the_next()
    {
        game.Give((GreenManual + 1, 1));
        UIManager.Instance.OpenPage(nameof(OfficialManualUI), InBag<ManualVo>(GreenManual), E_EquipPanelType.Bag);
        game.Do("""
            sleep 0.5
            click Merge
            sleep 0.5
            click pageMerge/list/Icon#1
            click btnAkeyPutIn
            text ToastTipUI 没有足够多的材料
            click manualInfo/Material
            click pageMerge/list/Icon#2
            click pageMerge/list/Icon#1
            gone btnMerge
            click btnAkeyPutIn
            sleep 2
            shot manual-merge
            click btnMerge
            wait OfficialManualSuccessUI
            """);
        Assert.Equal([GreenManual + 1, GreenManual + 1], BagConfig.Instance.GetManualItemListByDic().Select(static manual => manual.Config.id));
    }

    [Fact]
    public void A_merged_manual_is_shown_also_when_its_player_has_left_the_page_before_the_answer()
    {
        OfficialSystem.Instance.SendManualMeger(Enumerable.Range(0, 3).Select(static i => InBag<ManualVo>(GreenManual, i).id));
        game.Do("wait OfficialManualSuccessUI 2");
    }

    [Fact]
    public void Pages_that_were_opened_before_a_slow_server_has_taken_it_off_close_with_its_own()
    {
        PlaceManual();
        UIManager.Instance.OpenPage(nameof(OfficialLevelUpUI), E_EquipPanelType.Person, Worn, Hero);
        UIManager.Instance.OpenPage(nameof(OfficialRefineUI), Worn, E_EquipPanelType.Person, Hero);
        UIManager.Instance.OpenPage(nameof(OfficialManualUI), Worn.manualVoList[0], E_EquipPanelType.Person, Hero, 0);
        game.Ask(() => OfficialSystem.Instance.SendEquipOfficial(0, heroId));
        game.Do("gone OfficialLevelUpUI\ngone OfficialRefineUI\ngone OfficialManualUI\ngone OfficialMainUI");
    }

    [Fact]
    public void A_manual_that_is_taken_out_closes_its_own_page_but_not_that_of_another()
    {
        void Place(int pos, long manual) => game.Ask(() => OfficialSystem.Instance.SendOfficialEquipManua(0, heroId, pos, manual));
        OnServer(player => player.Hero(heroId).Briefcase.Briefcase.Inscribed = Archer);      // which opens a second position
        Place(0, InBag<ManualVo>(GreenManual).id);
        Place(1, InBag<ManualVo>(GreenManual).id);
        UIManager.Instance.OpenPage(nameof(OfficialManualUI), Worn.manualVoList[1], E_EquipPanelType.Person, Hero, 1);
        Place(0, 0);
        Assert.True(IsOpen(nameof(OfficialManualUI)));
        Place(1, 0);
        Assert.False(IsOpen(nameof(OfficialManualUI)));
    }

    [Fact]
    public void A_merge_that_is_filled_up_spares_the_manual_with_the_highest_skill()
    {
        game.Give((GreenManual, 4));
        long best = OnServer(static player =>
        {
            var manuals = player.State.Items.FindAll(static item => item.Template == GreenManual);
            foreach (var manual in manuals) manual.Manual.Skills = new() { [manual.Manual.Skills.Keys.First()] = manual == manuals[1] ? 2 : 1 };
            return manuals[1].Id;
        });
        game.LogInAgain();
        UIManager.Instance.OpenPage(nameof(OfficialManualUI), InBag<ManualVo>(GreenManual), E_EquipPanelType.Bag);
        game.Do("sleep 0.5\nclick Merge\nsleep 0.5\nclick pageMerge/list/Icon#1\nclick btnAkeyPutIn\nclick btnMerge\nwait OfficialManualSuccessUI");
        Assert.NotNull(BagConfig.Instance.GetItem(best, tryGet: true));
    }
}
