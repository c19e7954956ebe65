namespace Yunfan.Game;

/// <summary>An answer that comes before the player's data is dropped.</summary>
public class PersonalBossSystem : ChallengeSystem<PersonalBossSystem>
{
    static PersonalBossDataVo Data => PersonalBossModel.Instance.pPersonalBossDataVo;

    public override void OnInit()
    {
        HandleData<sm_personal_boss_data>(GAME.G_SMPersonalBossData, TakeData, "个人Boss数据");
        Handle<sm_personal_boss_quick_challenge>(GAME.G_SMPersonalBossQuickChallenge, static _ => { }, "个人Boss扫荡");
        Handle<sm_personal_boss_challenge>(GAME.G_SMPersonalBossChallenge, static answer => TakeCount(answer.ChallengeTimes), "请求战斗");
        Handle<sm_personal_boss_challenge_success>(GAME.G_SMPersonalBossChallengeSuccess, TakeWin, "挑战成功");
        Handle<sm_personal_boss_buy_challenge_times>(GAME.G_SMPersonalBossBuyChallengeTimes, TakePurchase, "个人boss购买挑战次数");
    }

    // ---- Requests ----

    public void cm_personal_boss_challenge(int campId, int id)
    {
        Send(GAME.G_CMPersonalBossChallenge, new cm_personal_boss_challenge { Type = (uint)campId, Id = (uint)id }, onlyNow: true);
        GuideManager.Instance.SaveEventTriggerGuide((int)GuideDefines.E_EventTriggerGuideId.PersonalBoss);
    }

    public void cm_personal_boss_buy_challenge_times() => Send(GAME.G_CMPersonalBossBuyChallengeTimes, new cm_personal_boss_buy_challenge_times());

    // ---- Answers ----

    static void TakeData(sm_personal_boss_data data)
    {
        PersonalBossModel.Instance.pPersonalBossDataVo = new(data);
        UIManager.Instance.ClosePage(nameof(PersonalBossUI));
    }

    static void TakeCount(uint challengesUsed)
    {
        if (Data == null) return;
        Data.challenge_times = (int)challengesUsed;
        EventManager.TriggerEvent(EventName.EVENT_PERSONALBOSS_CHALLENGETIMES_UPDATE);
    }

    static void TakeWin(sm_personal_boss_challenge_success push)
    {
        if (Data == null) return;
        TakeCount(push.ChallengeTimes);
        Data.UpdateData((int)push.Type, (int)push.Id, (int)push.ScoreLv, (int)push.Turn);
        EventManager.TriggerEvent(EventName.EVENT_PERSONALBOSS_STAGE_UPDATE);
    }

    static void TakePurchase(sm_personal_boss_buy_challenge_times answer)
    {
        if (Data == null) return;
        Data.buy_challenge_times = (int)answer.BuyChallengeTimes;
        EventManager.TriggerEvent(EventName.EVENT_PERSONALBOSS_CHALLENGETIMES_UPDATE);
        UpdateRedPoints();
    }
}
