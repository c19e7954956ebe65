namespace Yunfan.Tests;

/// <summary>The base of the tests of units and battle pages: battles with chosen heroes and monsters, and a look at what shows.</summary>
public abstract class BattleScreenTest : BattleTest
{
    // Heroes by how they cast, and waves as "formation|monster|...".
    protected const int Archer = 1001, Singer = 1006, Knight = 1007, Stargazer = 1010, Gunner = 1020;
    protected const string ThreeMonsters = "3|20001|20003|20001", OneMonster = "1|20001";
    protected const int Power = 3000;

    sealed class EveryFrame : Component
    {
        public Action Call;

        protected override void OnLateFrame() => Call();
    }

    protected static IReadOnlyList<MTHeroItem> Heroes => Mgr.pHeroMgr.GetHeroList();
    protected static IReadOnlyList<MTMonsterItem> Monsters => Mgr.pBattleMgr.pAllMonsters;

    /// <summary>The monsters are strong enough to stand a few casts.</summary>
    protected void Start(int[] heroes, string monsters = ThreeMonsters, Func<Fight, Fight> change = null)
    {
        var fight = new Fight(E_Fight_Type.FightFightIsland, FirstIsland)
        {
            About = new BattleGm.Trial(), Heroes = BattleTables.TeamOf(heroes, Power), Power = 2 * Power, Monsters = monsters,
        };
        OnServer(player => player.BeginFight(change?.Invoke(fight) ?? fight));
        game.Until(() => Mgr.pRunning && Monsters.Count > 0, "the monsters stand");
    }

    /// <summary>Ends the battle at once, without its result page.</summary>
    protected void BreakOff()
    {
        Proxy.SendMTExit();
        Mgr.GameEnd();
        game.Until(() => Mgr.pStage == MTMgr.E_Stage.end, "the battle is gone");
    }

    protected void StartReady(params int[] heroes)
    {
        Start(heroes);
        game.Do("free\ngm battle owner_full_power\nwait BattleHeroCard/Ready\nfree");
    }

    protected static void OnEveryFrame(Action call) => new Node("EveryFrame", Scene.Keep).Add<EveryFrame>().Call = call;

    /// <summary>Fills with the ids of all sounds from now on.</summary>
    protected static HashSet<int> Listen()
    {
        HashSet<int> heard = [];
        var channels = GameNode.pAudioEffectCloneChannel.Node.Parent;
        OnEveryFrame(() => heard.UnionWith(channels.GetAllInChildren<AudioChannel>().Select(channel => channel.pSoundID)));
        return heard;
    }

    protected static Node Page(string name) => UIManager.Instance.GetUIPage(name).sceneNode;
}
