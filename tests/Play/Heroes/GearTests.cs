using static Yunfan.Tests.Outfit;

namespace Yunfan.Tests;

/// <summary>A hero is dressed in six pieces, and one of them is strengthened and recast.</summary>
public sealed class GearTests : PlayTest
{
    const int RecastStone = 102111, SkillSeal = 102112, MiddleStone = 102102;

    readonly int heroId;

    PersonVo Hero => PersonModel.Instance.GetPerson(heroId);
    ItemVo Hat => Hero.GetEquip2022ByEquipItemType(EquipItemType.Equip_Hat);
    long Power => OnServer(player => player.PowerOf(player.Hero(heroId)));

    public GearTests()
    {
        game.EnterCity();
        heroId = game.NewHero().id;
        game.Give([.. Set(5).Select(static piece => (piece, 1L)), (Coins, 500_000)]);
    }

    void WearHat() => game.Ask(() => PersonSystem.Instance.SendAddEquip2022(heroId, InBag<ItemVo>(DragonHat).id));

    void Open(string page, params object[] args)
    {
        UIManager.Instance.OpenPage(page, args);
        game.Pass(.5f);
    }

    [Fact]
    public void Six_pieces_resonate_and_a_replaced_one_goes_back_to_the_bag()
    {
        game.Give((DragonHat - 1, 1));
        long bare = Power;
        Open(nameof(PersonChangeEquip2022), Hero, EquipItemType.Equip_Hat);
        foreach (string slot in new[] { "Hat", "Pants", "Jew", "Clothes", "Shoes", "Parts" })
            game.Do($"click Slots/{slot}\nsleep 0.1\nclick _btnEquip\nsleep 0.2");
        Assert.Equal(Set(5), Hero._Equip2022Dic.Values.Select(static piece => (int)piece.Config.id));
        Assert.Equal(bare + ItemPower.Of(6 * 128 + 500, 6 * 1280 + 5000), Power, 1.0);

        // The weakest piece decides about the resonance.
        game.Do("click Slots/Hat\nsleep 0.1\nclick _btnEquip\nsleep 0.6\nclick btn_Close\ngone PersonChangeEquip2022");
        Assert.Equal((DragonHat - 1, 1), (Hat.Config.id, BagConfig.Instance.GetItemNum(DragonHat)));
        Open(nameof(PersonEquipUpLevel2022), Hero);
        game.Do("""
            text Top/EmptyTip 强化大师未激活
            text Bottom/NotEmptyTip 全身强化+3
            click Resonance
            text Top/NotEmptyTip 装备共鸣+3
            text Bottom/NotEmptyTip 装备共鸣+4
            sleep 0.5
            shot gear-resonance
            """);
    }

    [Fact]
    public void A_line_up_knows_what_gear_gives_from_the_login_on()
    {
        game.Do("gm hero all 40\nsleep 0.1");
        game.Ask(() => PersonSystem.Instance.SendAddEquip2022(heroId, Set(5).Select(static piece => InBag<ItemVo>(piece).id)));
        Assert.Equal(Power, Hero.GetPower());
        game.LogInAgain();
        Assert.Equal(Power, Hero.GetPower());
        RLM_System.Instance.Enter();
        game.Do("wait RLM_EnterUI\ngone MapLoadingUI\nsleep 0.6\nclick btnChallenge\nwait RLM_FightPersonUI\nsleep 0.5");
        game.Do($"click btnOneBattle\ntext ScrollListUp {Power}");
    }

    [Fact]
    public void Quick_select_aims_one_level_higher_each_time_and_too_much_comes_back()
    {
        WearHat();
        game.Give((SmallStone, 5), (MiddleStone, 4), (BigStone, 40));
        Open(nameof(PersonEquipDetailUI2022), Hat, Hero);
        game.Do("""
            click btn_Recast
            text ToastTipUI 装备达到9级开启重铸
            click btn_Qianghua
            sleep 0.5
            click btn_Sure
            text ToastTipUI 未选择强化石
            click btn_QuickSelect
            text scrollItemList/num 3/5
            """);
        game.DoubleTap("btn_QuickSelect");
        game.Do("""
            text NextLevel +3
            text ExpValueTip 20/120
            text CostNum1 /2000
            sleep 2
            shot gear-strengthen
            click btn_Sure
            sleep 0.6
            """);
        Assert.Equal((3, 20, 2), (Hat.personEquipVo2022.level, Hat.personEquipVo2022.exp, Hat.personEquipVo2022._EffectSecondAttributeVo.Count));
        Assert.Equal((0, 1), (BagConfig.Instance.GetItemNum(SmallStone), BagConfig.Instance.GetItemNum(MiddleStone)));

        // 6,100 more reach the top; the 31st big stone is half too much.
        for (int i = 0; i < 32; i++) game.Do("click scrollItemList/icon#2");
        game.Do("""
            text ToastTipUI 已经可以强化到最高级了
            click btn_Sure
            sleep 0.5
            text MsgBoxUI 100
            click btnYes
            sleep 0.5
            """);
        Assert.Equal((20, 10, 9), (Hat.personEquipVo2022.level, BagConfig.Instance.GetItemNum(SmallStone), BagConfig.Instance.GetItemNum(BigStone)));
        Assert.Equal(20, OnServer(player => Facts.Count(player, Fact.GearLevelsGained)));
    }

    [Fact]
    public void A_recast_waits_until_it_is_saved_keeps_a_locked_skill_and_survives_a_restart()
    {
        WearHat();
        game.Give((BigStone, 7), (RecastStone, 12), (SkillSeal, 2));
        Open(nameof(PersonEquipDetailUI2022), Hat, Hero);
        game.Ask(() => PersonSystem.Instance.SendEquipUpLevel2022(heroId, 0, 0, [new(BigStone, 7)]));
        var gear = Hat.personEquipVo2022;
        game.Do($"text PersonEquipDetailUI2022/Score {gear.score}\nclose PersonEquipDetailUI2022");
        var (before, skill, powerBefore) = (Values(gear._EffectSecondAttributeVo), gear._EffectSkillVo.Single(), Power);
        Open(nameof(PersonEquipRecast2022), Hat, Hero);
        game.Do("""
            text NextSecondAttribute2 随机属性2
            click btn_SecondAttribute
            text PreviewRows 生命：
            sleep 2
            shot gear-preview
            click SecondAttributePreviewPanel
            click btn_UnLock
            wait Cost3
            """);
        game.DoubleTap("btn_Recast", aside: -70);
        // While a slow server rolls the result over, the next one cannot be saved unseen, nor by who closes the page and comes back.
        var hear = NetManager.Instance.recvDelegate;
        Queue<byte[]> late = [];
        NetManager.Instance.recvDelegate = late.Enqueue;
        game.Do("click btn_Recast\nsleep .7\nclick btn_Save\nsleep .2\nclick PersonEquipRecast2022/btn_Close\ngone PersonEquipRecast2022");
        Open(nameof(PersonEquipRecast2022), Hat, Hero);
        game.Do("sleep .2\nclick btn_Save\nsleep .2");
        NetManager.Instance.recvDelegate = hear;
        while (late.TryDequeue(out var answer)) hear(answer);
        game.Pass(.7f);
        var offered = Values(gear._NotEffectSecondAttributeVo);
        Assert.Equal((before, skill, powerBefore), (Values(gear._EffectSecondAttributeVo), gear._NotEffectSkillVo.Single(), Power));

        game.Do("click btn_Save\ngone btn_Save\nsleep 0.6\nclick btn_Recast\nwait AccessUI");
        Assert.NotEqual(powerBefore, Power);
        game.LogInAgain();
        gear = Hat.personEquipVo2022;
        Assert.Equal((offered, skill, 9, true), (Values(gear._EffectSecondAttributeVo), gear._EffectSkillVo.Single(), gear.level, gear.isLockSkill));

        // Rates travel as hundredths of a percent.
        var rate = gear._EffectSecondAttributeVo.Single(static attribute => attribute._typeTab.IsRate);
        var range = TableDataManager.GetById<TablePersonEquipSecondAttribute>(rate.sub_id);
        Assert.InRange(rate._value, range.lowValue, range.HighValue);

        static string Values(List<EquipSecondAttributeVo2022> attributes) => string.Join(' ', attributes.Select(static a => a.Bonus));
    }

    [Theory]
    [InlineData(nameof(PersonEquipDetailUI2022))]
    [InlineData(nameof(PersonEquipUpLevelFunc2022))]
    [InlineData(nameof(PersonEquipRecast2022))]
    public void A_page_of_worn_gear_goes_when_a_slow_server_has_put_another_piece_there(string page)
    {
        game.Give((DragonHat - 1, 1));
        game.Ask(() => PersonSystem.Instance.SendAddEquip2022(heroId, InBag<ItemVo>(DragonHat - 1).id));
        game.LoseAnswers(() =>
        {
            WearHat();
            Open(page, Hat, Hero);
        });
        game.Do($"gone {page}");
    }

    [Fact]
    public void The_way_to_more_gear_leads_to_the_personal_boss()
    {
        Open(nameof(PersonChangeEquip2022), Hero, EquipItemType.Equip_Hat);
        game.Do("click btn_Get\nwait PersonalBossUI\ngone PersonChangeEquip2022");
    }

    [Fact]
    public void Gear_in_the_bag_is_locked_and_strengthened_there_and_its_cell_shows_both()
    {
        game.Give((SmallStone, 3));
        Open(nameof(BagUI), 2);
        game.Do("""
            click scrollItemList/Icon
            sleep 0.5
            click btn_Unlock
            wait btn_lock
            click btn_Qianghua
            sleep 0.5
            click btn_QuickSelect
            click btn_Sure
            sleep 0.2
            click PersonEquipUpLevelFunc2022/btn_Close
            sleep 0.5
            text scrollItemList/Level +1
            wait scrollItemList/Lock
            shot gear-bag
            """);
        Assert.Equal((1, true), OnServer(player => player.State.Items.Where(i => i.Template == DragonHat).Select(i => (i.Level, i.Locked)).Single()));
    }
}
