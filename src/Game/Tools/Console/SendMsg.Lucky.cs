namespace Yunfan.Game;

// Two buttons that open much of a fresh account at once.
public sealed partial class SendMsg
{
    const int HeroCard = 9, HeroesOfAnOldHand = 5, AllChapters = 13101;

    void InitLuckyButtons()
    {
        view.btnFishLucky.onClick = GMTools.InGameOnly(OnFishLuckyClick);
        view.btnBigFishLucky.onClick = OnBigFishLuckyClick;
        view.btnFishPoint.onClick = () => RevealBigLuck(true);
    }

    void RevealBigLuck(bool reveal) =>
        (view.btnFishLucky.Node.Active, view.btnFishPoint.Node.Active, view.btnBigFishLucky.Node.Active) = (!reveal, !reveal, reveal);

    /// <summary>False for an account that is not fresh any more.</summary>
    bool GiveAllHeroes()
    {
        bool isFresh = PersonModel.Instance.GetPersonList().Count < HeroesOfAnOldHand;
        PlaySuccessEffect(isFresh ? "lucky dog." : "sorry! old man.");
        if (!isFresh) return false;
        foreach (var card in BagConfig.Instance.GetItemConfigList(HeroCard)) GMTools.SendGMString($"item add {card.id} 1");
        return true;
    }

    void OnFishLuckyClick()
    {
        GMTools.SendGMString($"openFunc open {TableOpenFuncEnum.Person}");
        GiveAllHeroes();
    }

    void OnBigFishLuckyClick()
    {
        if (!Tools.DebugCmd("openFuncAll").IsDone || !GiveAllHeroes()) return;
        foreach (var command in (string[])["cityGetAllFloor", "cityGetAllBuildMaterial 50 100", "jumpToSystem 100"]) Tools.DebugCmd(command);
        foreach (var task in TableDataManager.GetAll<TableTaskMain>().Where(static row => row is { taskType: 1, taskChapter: 0 }))
        {
            GMTools.SendGMString($"task addtask {task.id}");
            GMTools.SendGMString($"task finishtask {task.id}");
            TaskSystem.Instance.SendTaskGetReward(task.id);
        }
        GMTools.SendGMString("exp level 111111111");
        CampSystem.Instance.SendCampJoin(1);
        GMTools.SendGMString($"island tochapter {AllChapters}");
        RevealBigLuck(false);
    }
}
