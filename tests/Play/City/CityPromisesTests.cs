namespace Yunfan.Tests;

/// <summary>What labels and pages say of the city is what the player has and gets.</summary>
public sealed class CityPromisesTests : PlayTest
{
    const int Hall = 201, Wheel = 306, Coins = 101, Steel = 101035, Cornerstone = 101025;

    static UserDataModel User => UserDataModel.Instance;

    public CityPromisesTests()
    {
        game.EnterCity();
        game.Do("wait MainUI/btnBag\nsleep 0.6");
    }

    static LCBuildingUIItem LabelOf(int building) => LCMgr.Instance.GetMainModule<LCModuleBuildingUI>().GetBuildingByBuildingID(building);

    void BuildTheWheel()
    {
        OnServer(player =>
        {
            var (city, row) = (player.State.City, TableDataManager.GetById<TableBuilding>(Wheel));
            player.Grow(120);
            int place = Enumerable.Range(0, city.Grids).First(grid => city.IsFree(row, grid));
            city.Buildings.Add(new() { Id = ++city.LastBuildingId, Template = Wheel, Grid = place, Level = 1 });
        });
        game.Do($"gm city fill 10\ngm item add {Cornerstone} 99\nsleep 1");
    }

    void ReachLevel(int level)
    {
        OnServer(player =>
        {
            player.State.Level = level;
            player.Push(GAME.G_SMPlayerUpdataExp, new sm_player_update_exp { Level = level });
            player.Reach(Fact.CityLevel, 0, level);
        });
        game.Pass(.2f);
    }

    [Fact]
    public void Labels_show_name_level_and_stars()
    {
        BuildTheWheel();
        var (hall, wheel) = (LabelOf(Hall), LabelOf(Wheel));
        Assert.Equal(("市政厅", "1"), (hall._textName.Text, hall._textLevel.Text));
        Assert.Equal((true, false), (hall._levelArea.ActiveInScene, wheel._levelArea.ActiveInScene));

        for (int i = 0; i < 2; i++) LCPlayerSystem.Instance.PromoteBuildStar(wheel.GetBuildingObjID());
        game.Do("sleep 3\nshot city-labels\npinch -9\nsleep 1\nshot city-labels-far");
        Assert.Equal(2, wheel._stars._lightStarList.Count(star => star.ActiveInScene));
    }

    [Theory]
    [InlineData(Hall, Steel)]
    [InlineData(Wheel, Cornerstone)]
    public void The_arrow_comes_with_level_10_and_follows_the_price(int building, int price)
    {
        if (building == Wheel) BuildTheWheel();
        var arrow = LabelOf(building)._levelUpArrow;
        game.Do($"gm item add {price} 1000\nsleep 0.2");
        Assert.False(arrow.Active);
        ReachLevel(10);
        Assert.True(arrow.Active);

        OnServer(player => player.Pay(price, BagConfig.Instance.GetItemNum(price)));
        game.Pass(.2f);
        Assert.False(arrow.Active);
        game.Do($"gm item add {price} 1000\nsleep 0.2");
        Assert.True(arrow.Active);
    }

    [Fact]
    public void The_halls_pages_count_the_income_as_it_is_paid()
    {
        long income = OnServer(player => player.Income());
        game.Do($"""
            building {Hall}
            wait MunicipalHallMainUI
            sleep 0.6
            drag MunicipalHallMainUI/scrollList 0,500 0.3
            text MunicipalHallMainUI/scrollList {income}+0/m
            click MunicipalHallMainUI/btnLevelUp
            sleep 0.8
            shot hall-level
            """);
        var model = MunicipalHallModel.Instance;
        var promised = HallGain.Between(model.GetTableMunicipalHallLevelByLevel(), model.GetTableMunicipalHallLevelByNextLevel())
            .Find(gain => gain.Item == Coins);
        game.Do($"gm item add {Steel} 1000\nclick MunicipalHallLevelUI/btnLevelUp\nwait MunicipalHallLevelSuccessUI");
        Assert.Equal((income, OnServer(player => player.Income())), ((long)promised.Now, (long)promised.Next));
        Assert.True(promised.Next > income);
    }

    [Fact]
    public void Tasks_count_the_income_that_the_city_shows()
    {
        const int Trade = 2;      // each of its levels adds two percent
        for (int level = 1; level <= 10; level++)
        {
            OnServer(player =>
            {
                player.State.Hall.Functions[Trade] = level;
                player.PushBonuses();
            });
            game.Step();
            Assert.Equal(User.GetBusiness, OnServer(player => Facts.Count(player, Fact.Income)));
        }
    }

    [Fact]
    public void The_halls_sheet_names_the_price_that_is_taken()
    {
        UIManager.Instance.OpenPage(nameof(BuildingCityHallUI2022), new BuildingFuncPageParam(LabelOf(Hall).pData));
        game.Do($"gm item add {Steel} 30\ntext BuildingCityHallUI2022/CostMoneyNum x30");
        LCPlayerSystem.Instance.SendBuildUpLevel(LabelOf(Hall).GetBuildingObjID());
        game.Pass(.2f);
        Assert.Equal((2, 0), (LCModel.Instance.CityHallLevel, BagConfig.Instance.GetItemNum(Steel)));
    }

    [Fact]
    public void The_menu_names_the_output_of_the_steel_works()
    {
        ReachLevel(2);
        game.Do("open MainUIBuildingUI 1\nsleep 0.6\nshot menu-works\ntext MainUIBuildingUI /分钟");
    }

    [Fact]
    public void A_landmark_gives_the_heroes_what_its_page_says_until_it_is_sold()
    {
        BuildTheWheel();
        var (attack, life, power) = (User.ServerBaseData.Attack, User.ServerBaseData.MaxHp, PersonModel.Instance.GetTeamPower);
        game.Do($"""
            building {Wheel}
            text BuildingDecStarUpUI2022/PersonAttackValue +14
            sleep 1
            """);
        game.DoubleTap("BuildingDecStarUpUI2022/btn_UpStar");      // pays for one star
        game.Do("text BuildingDecStarUpUI2022/PersonAttackValue +28");
        Assert.Equal((attack + 14, life + 140), (User.ServerBaseData.Attack, User.ServerBaseData.MaxHp));
        Assert.True(PersonModel.Instance.GetTeamPower > power);

        LCPlayerSystem.Instance.SendBuildBroken(LabelOf(Wheel).GetBuildingObjID());
        game.Pass(.2f);
        Assert.Equal((attack - 14, life - 140), (User.ServerBaseData.Attack, User.ServerBaseData.MaxHp));
    }

    [Fact]
    public void The_price_of_a_star_follows_the_bag()
    {
        BuildTheWheel();
        game.Do($"building {Wheel}\nwait BuildingDecStarUpUI2022");
        var button = UIManager.Instance.GetUIPage<BuildingDecStarUpUI2022>().view.btn_UpStar;
        Assert.True(button.Available);
        OnServer(player => player.Pay(Cornerstone, 99));
        game.Pass(.2f);
        Assert.False(button.Available);
    }

    [Fact]
    public void Looks_give_what_the_role_page_says()
    {
        const int FlowerCity = 2, Admiralty = 2, ShellFrame = 2;
        var (before, income) = (User.ServerBaseData, User.GetBusiness);
        game.Do($"gm item add {Cornerstone} 15");
        HeadSystem.Instance.SendJihuoFashion((int)E_FASHION.TypeCity, FlowerCity);
        HeadSystem.Instance.SendJihuoFashion((int)E_FASHION.TypeBuildgov, Admiralty);
        game.Pass(.2f);
        Assert.Equal((before.Attack + 20, before.AttRate), (User.ServerBaseData.Attack, User.ServerBaseData.AttRate));
        Assert.Equal(income * 105 / 100, User.GetBusiness);

        HeadSystem.Instance.SendHeadSelect((int)E_FASHION.TypeCity, FlowerCity);
        ReachLevel(10);
        Assert.Equal((before.MaxHp + 200 + 50, before.AttRate + 100), (User.ServerBaseData.MaxHp, User.ServerBaseData.AttRate));
        Assert.True(HeadModel.Instance.isHaveByTypeID(E_FASHION.TypeNamebox, ShellFrame));
    }
}
