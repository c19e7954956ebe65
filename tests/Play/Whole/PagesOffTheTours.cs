namespace Yunfan.Tests;

/// <summary>The pages that no door tour reaches, each with its reason. Testers open all of them by name.</summary>
static class PagesOffTheTours
{
    public static IEnumerable<string> All => [.. Events.Keys, .. NotWithThisServer.Keys, .. WithoutADoor.Keys];

    /// <summary>They come by themselves, on an event that a tour of a few minutes does not bring about.</summary>
    static Dictionary<string, string> Events => new()
    {
        [nameof(LoadingUI)] = "an answer of the server is awaited",
        [nameof(HangUpOutOnLineUI)] = "a login after more than an hour away",
        [nameof(ActivityOriSignUI)] = "a day of the sign-in was missed, and its cell is tapped",
        [nameof(IdentificationUI)] = "the server asks for the player's identity",
        [nameof(LoginPlatformUI)] = "the publisher's login fails",
        [nameof(CityLevelUI)] = "the level changes while the badges are open",
        [nameof(NWorldCheckLineInfoUI)] = "another fleet is already on its way to the chosen mine",
        [nameof(PersonRebirthTipsUI)] = "the hero who is to be reborn is on a trade voyage",
        [nameof(PersonRecyclingTipsUI)] = "a hero who is to be recycled wears a keepsake or rides a mount",
        [nameof(OfficialLevelUpTipsUI)] = "a briefcase that is picked as material holds a manual",
        [nameof(RideMegerTipsUI)] = "a refitted mount is about to be used up",
        [nameof(ToastTaskCompTipUI)] = "a task is finished",
        [nameof(CombatMakeMoneyTipUI)] = "the city's income changes",
        [nameof(CoinFlyUI)] = "coins rain on the dice board",
        [nameof(CoinAddUI)] = "those coins arrive",
    };

    /// <summary>Their door stands in the client, but the local server or the content never unlocks it.</summary>
    static Dictionary<string, string> NotWithThisServer => new()
    {
        [nameof(FLKEYUI)] = "the captain's page shows its button during a promotion of the publisher",
        [nameof(NoticeUI)] = "it scrolls an operator's announcement",
        [nameof(SeaBuffTipUI)] = "it explains a buff that the server has laid on a chapter",
        [nameof(PersonUnLockPanelUI)] = "it sells a place in the team, and all five are free",
        [nameof(VideoUI)] = "a story may ask for a film, and none does",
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
        [nameof(SeaChapterWeatherUI)] = Older + "the weather's tip at sea",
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
        [nameof(MergeUI)] = Unused,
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
        [nameof(NWorldFarmWarRankListUI)] = Unused,
        [nameof(NWorldFarmWarEnemyDefendInfoUI)] = Unused,
        [nameof(PvpSettleUI)] = Unused,
    };
}
