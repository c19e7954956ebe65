namespace Yunfan.Tests;

public sealed class HeroCardTests : HeroPlayTest
{
    const string Sheet = """
        # A plain card that can be ticked unless its hero drives or fights (PersonStarUpItem).
        define HeroTickCard()
          HeroCard +PersonStarUpItem objSelect=Tick module=Busy modulelText=Why btn=Touch
            TapArea Touch
            CardTick Tick
            node Busy stretch=1 active=no +Image Sprite=Common/round_16 Type=Sliced Color=#1C254899
              Caption Why at=0,10 size=150,36 font=23

        # A square place for a hero who is given as material (PersonStarUpChangeItem).
        define HeroSocket()
          node size=110,110 +PersonStarUpChangeItem imgBg=Frame icon=Head stars=HeadStars animatorSelect=Tick
            node Frame stretch=0 +Image RaycastTarget=no
            node Head stretch=8 +Image PreserveAspect=yes RaycastTarget=no
            Stars HeadStars hang=bottom at=0,4 size=104,22 star=20
            CardTick Tick

        part CardSheet
          node size=720,1280 +Image Sprite=Background/page
            HeroTickCard Free at=-255,300
            HeroTickCard Fighting at=-85,300
            HeroChoiceCard InTree at=85,300
            HeroChoiceCard Locked at=255,300
            HeroCard Template at=-255,0 +BasePersonItem
            PackedDrawCard Packed at=-85,0
            LuckCard Luck at=100,0
            HeroSocket Filled at=-255,-250
            HeroSocket Empty at=-125,-250
            node Bare at=85,-250 size=110,110 +BasePersonItem
              node imgIcon stretch=0 +Image
        """;

    [Fact]
    public void Cards_say_what_keeps_their_hero_and_do_without_the_parts_that_a_layout_lacks()
    {
        game.Do("gm hero all 30");
        game.Build(Outfit.Tree);
        var (free, dweller, locked) = (Give(Archer, star: 7), Give(Baker), Give(Scholar));
        game.Ask(() =>
        {
            LifeTreeSystem.Instance.SendPosLing(LifeTreeRules.Bind, 1, dweller.id);
            PersonSystem.Instance.SendLockPerson(locked.id, true);
        });
        Pages.ClosePage(nameof(LifeTreeAddPerson));
        AssetSystem.Layouts.Add(Sheet, "test");
        var sheet = UILayouts.Build("CardSheet");
        sheet.SetParent(Pages.GetUIPage<PersonUI>().sceneNode);
        T Card<T>(string name) where T : Component => sheet.Branch().First(node => node.Name == name).Get<T>();

        Card<PersonStarUpItem>("Free").SetData(free);
        Card<PersonStarUpItem>("Free").Toggle();
        Card<PersonStarUpItem>("Fighting").SetData(Model.GetFightData(0)[0]);
        Card<PersonStarUpItemNew>("InTree").SetDataRecy(dweller);
        Card<PersonStarUpItemNew>("Locked").SetDataRecy(locked);
        Card<BasePersonItem>("Template").SetData(free.tabPerson);
        Card<PersonStarUpChangeItem>("Filled").SetPersonData(free, true);
        Card<PersonStarUpChangeItem>("Empty").SetPersonData(null, false);
        Card<BasePersonItem>("Bare").SetData(dweller);
        game.Do("sleep 3\nshot hero-cards\ntext PersonUI/InTree 入驻名人堂\ntext PersonUI/Locked 已锁定\ntext PersonUI/InTree/LifeTreeLevel 30");

        Assert.Equal((true, false), (Card<PersonStarUpItem>("Free").btn.Enabled, Card<PersonStarUpItem>("Fighting").btn.Enabled));
        Assert.Equal(SpriteManager.GetPersonIcon(dweller.tabPerson.iconId), Card<BasePersonItem>("Bare").Node.GetInChildren<Image>().Sprite);
    }
}
