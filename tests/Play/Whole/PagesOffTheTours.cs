namespace Yunfan.Tests;

/// <summary>The pages that no door tour reaches, each with its reason. Testers open all of them by name.</summary>
static class PagesOffTheTours
{
    /// <summary>The waiting page is on all tours, but too briefly to be named; the film follows a story, and tours have heard them all.</summary>
    public static IEnumerable<string> All => [nameof(LoadingUI), nameof(VideoUI), .. NotWithThisServer.Keys, .. WithoutADoor.Keys];

    /// <summary>Their door stands in the client, but the local server or the content never unlocks it.</summary>
    static Dictionary<string, string> NotWithThisServer => new()
    {
        [nameof(IdentificationUI)] = "the server asks who the player is, and ours takes everybody for a known adult",
        [nameof(LoginPlatformUI)] = "the publisher's login fails, and the local one's usual login never does",
        [nameof(PersonUnLockPanelUI)] = "it sells a place in the team, and all five are free",
    };

    const string Testers = "a tool for testers", Older = "an older form of ", Unused = "no feature asks for it";

    static Dictionary<string, string> WithoutADoor => new()
    {
        [nameof(LogManager)] = Testers,
        [nameof(WidgetGalleryUI)] = Testers,
        [nameof(DebugUI)] = Testers,
        [nameof(MiscSpritePreviewUI)] = Testers,
        [nameof(SeaChapterTestUI)] = Testers,
        [nameof(MapEditorUI)] = Testers,
        [nameof(SCEditorUI)] = Testers,
        [nameof(NWEditorUI)] = Testers,
        [nameof(NWorldUI)] = Testers,
        [nameof(Sea3DUI)] = Testers,
        [nameof(SeaChapterMarchUI)] = Testers,
        [nameof(ActivitySpareRowsUI)] = Testers,
        [nameof(GiftTipUI)] = Testers,
        [nameof(MarketOldTabsUI)] = Testers,

        [nameof(CreateRole2UI)] = Older + nameof(CreateRoleUI),
        [nameof(UpdateNoticeUI)] = Older + nameof(LoginNoticeUI),
        [nameof(RoleLevelUpUI)] = Older + nameof(CityLevelUpUINew),
        [nameof(GameHelpUI)] = Older + nameof(CommonTextUI),
        [nameof(MainShortcutBarUI)] = Older + "the navigation that the main screen holds",
        [nameof(BuildingCityHallUI2022)] = Older + nameof(MunicipalHallMainUI),
        [nameof(WatchCityHallUI2022)] = "only behind " + nameof(BuildingCityHallUI2022),
        [nameof(CityHallUpLevel2022)] = Older + nameof(MunicipalHallLevelSuccessUI),
        [nameof(BuildingAccelerateUI)] = Older + nameof(CarnivalUI),
        [nameof(BuildingAccelerateEndUI)] = "only behind " + nameof(BuildingAccelerateUI),
        [nameof(BuildingOfflineRewardUI)] = Older + nameof(HangUpOutOnLineUI),
        [nameof(PersonStarUpUINew)] = Older + "the stars' tab of " + nameof(PersonFunctionUI2022),
        [nameof(PersonRewardUI)] = Older + nameof(PersonNewPersonUI),
        [nameof(EquipPosUpLevelUI)] = Older + nameof(PersonEquipUpLevel2022),
        [nameof(SeaChapterTargetUI)] = Older + nameof(SeaChapterTargetNewUI),
        [nameof(CampDevoteRankUI)] = Older + "the week's tab of " + nameof(CampRankListUI),
        [nameof(TradePortUI)] = Older + nameof(TradePortUINew),
        [nameof(TradePortQuickUI)] = "only behind " + nameof(TradePortUI),
        [nameof(EnterFuBenUI)] = Older + nameof(WaitanUI),
        [nameof(RichManBuyBuildUI)] = Older + "the purchase that the dice board plays itself",
        [nameof(ActivityMarket)] = Older + nameof(ActivityListNew),
        [nameof(ActivityGiftList)] = Older + nameof(ActivityGiftList2022),
        [nameof(MarketOneLuckyDrawUI)] = Older + nameof(MarketOneDrawTwoVersionUI),
        [nameof(MarketTenLuckyDrawUI)] = Older + nameof(MarketTenDrawTwoVersionUI),
        [nameof(TaskChapterUI)] = Older + nameof(TaskChapterUINew),

        [nameof(AntiAddictionUI)] = Unused,
        [nameof(AntiAddictionChargeNotifyUI)] = Unused,
        [nameof(AdmonishUI)] = Unused,
        [nameof(MoneyPowerTipUI)] = Unused,
        [nameof(BuildingUnlockUI)] = Unused,
        [nameof(CityStarDetailUI)] = Unused,
        [nameof(PersonUnFightTipsUI)] = Unused,
        [nameof(EquipSuccessfulUI)] = Unused,
        [nameof(EquipPropsTipUI)] = Unused,
        [nameof(RapidCompoundUI)] = "no request merges gear",
        [nameof(RapidComSuccessfulUI)] = "only behind " + nameof(RapidCompoundUI),
        [nameof(SeaProgressUI)] = Unused,
        [nameof(SeaChestNewKeyUI)] = Unused,
        [nameof(NWorldFarmWarEnemyDefendInfoUI)] = Unused,
        [nameof(PvpSettleUI)] = Unused,
    };
}
