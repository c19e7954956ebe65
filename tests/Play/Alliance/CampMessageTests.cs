using Google.Protobuf;

namespace Yunfan.Tests;

public sealed class CampMessageTests : AlliancePlayTest
{
    static camp_gift_info Gift(int type, int id, int seconds) =>
        new() { GiftType = (Camp_Gift_Type)type, GiftId = id, EndTime = seconds * 1000, ItemInfo = new() };

    static me_camp_help_info Request(int id, int given, string helper = "") =>
        new() { HelpId = id, ItemId = 101018, MaxRequestNum = 9, CanGetNum = given, HelpName = helper };

    static string State()
    {
        var own = Model.CampUserInfo;
        var requests = own.helpInfoList.Select(static request => $"{request.request_id}:{request.can_get_num}{request.help_name}");
        var gifts = Model.GetCampGiftListByUIType(CampDefines.E_GiftUIType.Normal).Select(static gift => gift.pGiftID);
        return $"camp {own.camp_id} donated [{own.GetCampDonateInfoById(1)?.day_count}] asks [{string.Join(' ', requests)}] "
            + $"gifts [{string.Join(' ', gifts)}]";
    }

    [Fact]
    public void Each_message_writes_the_model_and_then_raises_its_events()
    {
        var snapshot = new sm_camp_user_info
        {
            BaseUserInfo = new() { CampId = 1 }, MeDonateList = { new camp_donate { DonateId = 1, DayCount = 2 } }, MeHelpList = { Request(7, 0) },
        };
        (GAME Id, IMessage Message, string State, string Events)[] steps =
        [
            (GAME.G_SMCampUserInfo, snapshot, "camp 1 donated [2] asks [7:0] gifts []", "RED_POINT CAMP_USERINFO CAMP_GIFT"),
            (GAME.G_SMCampUserInfo, snapshot, "camp 1 donated [2] asks [7:0] gifts []", "RED_POINT CAMP_USERINFO CAMP_GIFT"),
            (GAME.G_SMCampChoose, new sm_camp_choose { CampId = 3 }, "camp 3 donated [] asks [7:0] gifts []", ""),
            (GAME.G_SMCampDonate, new sm_camp_donate { DonateData = new() { DonateId = 1, DayCount = 5 } },
                "camp 3 donated [5] asks [7:0] gifts []", "CAMP_DONATEINFO RED_POINT"),
            (GAME.G_SMCampGiftList, new sm_camp_gift_list { GiftList = { Gift(0, 2, 50), Gift(0, 1, 50), Gift(4, 3, 10) } },
                "camp 3 donated [5] asks [7:0] gifts [3 1 2]", "CAMP_GIFT RED_POINT"),
            (GAME.G_SMCampGiftList, new sm_camp_gift_list { GiftList = { Gift(0, 4, 50), Gift(4, 5, 90) } },
                "camp 3 donated [5] asks [7:0] gifts [3 4 5]", "CAMP_GIFT RED_POINT"),
            (GAME.G_SMCampUpdataHelpInfo, new sm_camp_update_help_info { ItemInfo = Request(7, 9, "小满") },
                "camp 3 donated [5] asks [7:9] gifts [3 4 5]", "CAMP_HELPINFO_MY"),
            (GAME.G_SMCampGetHelpReward, new sm_camp_help_get_reward(), "camp 3 donated [5] asks [] gifts [3 4 5]", "CAMP_HELPINFO_MY"),
            (GAME.G_SMCampUpdataHelpInfo, new sm_camp_update_help_info { ItemInfo = Request(8, 9, "小满") },
                "camp 3 donated [5] asks [8:9小满] gifts [3 4 5]", "CAMP_HELPINFO_MY"),
        ];

        List<(string Name, string State)> heard = [];
        EventManager.AddEventListener(EventName.EVENT_EVENT_TRIGGER, id =>
        {
            if (id.StartsWith("EVENT_CAMP_") || id == nameof(EventName.EVENT_RED_POINT_UPDATE)) heard.Add((id[6..^7], State()));
        });
        foreach (var (id, message, state, events) in steps)
        {
            heard.Clear();
            ProtocolHandler.GetInstance().MockRecvMsg(id, message);
            Assert.Equal((state, events), (State(), string.Join(' ', heard.Select(static e => e.Name))));
            Assert.All(heard, e => Assert.Equal(state, e.State));
        }
    }
}
