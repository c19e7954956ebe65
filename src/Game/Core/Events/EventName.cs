using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// The ids of all events, grouped by feature. An id's type is its argument list. Tutorial and story content name events by these
/// texts, so the texts stay.
/// </summary>
public static class EventName
{
    // Catch-all
    public static readonly EventId<string> EVENT_EVENT_TRIGGER = new(nameof(EVENT_EVENT_TRIGGER));

    // Connection, login, account, servers and loading
    public static readonly EventId<sm_reconnection_game> EVENT_PROTO_RECONNECT_RESULT = new(nameof(EVENT_PROTO_RECONNECT_RESULT));
    public static readonly EventId EVENT_CREATE_CONNECT_SUCC = new(nameof(EVENT_CREATE_CONNECT_SUCC));
    public static readonly EventId EVENT_VIRIFY_LOGIN_SUCC = new(nameof(EVENT_VIRIFY_LOGIN_SUCC));
    public static readonly EventId<int, string> EVENT_VIRIFY_AUTH_SUCC = new(nameof(EVENT_VIRIFY_AUTH_SUCC));
    public static readonly EventId EVENT_CHANGE_ACCOUNT = new(nameof(EVENT_CHANGE_ACCOUNT));
    public static readonly EventId EVENT_ENTER_GAME_SUCC = new(nameof(EVENT_ENTER_GAME_SUCC));
    public static readonly EventId<string> EVENT_LOGIN_NEW_UI_CHANGE_ACC_NAME = new(nameof(EVENT_LOGIN_NEW_UI_CHANGE_ACC_NAME));
    public static readonly EventId EVENT_REQUEST_PERMISSION_SUCCEED = new(nameof(EVENT_REQUEST_PERMISSION_SUCCEED));
    public static readonly EventId EVENT_PLAYER_ONLINE_FINISH = new(nameof(EVENT_PLAYER_ONLINE_FINISH));
    public static readonly EventId EVENT_GAME_STAGE_RESET = new(nameof(EVENT_GAME_STAGE_RESET));
    public static readonly EventId EVENT_RELOAD_CONFIG = new(nameof(EVENT_RELOAD_CONFIG));
    public static readonly EventId EVENT_OPEN_CREATE_NAME_UI = new(nameof(EVENT_OPEN_CREATE_NAME_UI));
    public static readonly EventId EVENT_LOGIN_LOAD_HOME_SCENE = new(nameof(EVENT_LOGIN_LOAD_HOME_SCENE));
    public static readonly EventId EVENT_GM_DEBUG_UPDATE = new(nameof(EVENT_GM_DEBUG_UPDATE));
    public static readonly EventId<string, string, object> EVENT_GM_ARG_DEBUG_VAL_UPDATE = new(nameof(EVENT_GM_ARG_DEBUG_VAL_UPDATE));
    public static readonly EventId<UrlVo> EVENT_CHANGE_SERVER = new(nameof(EVENT_CHANGE_SERVER));
    public static readonly EventId EVENT_UPDATE_SERVER_LIST = new(nameof(EVENT_UPDATE_SERVER_LIST));
    public static readonly EventId EVENT_REFRESH_SELECT_SERVER = new(nameof(EVENT_REFRESH_SELECT_SERVER));
    public static readonly EventId<string> EVENT_GET_FREE_NAME = new(nameof(EVENT_GET_FREE_NAME));
    public static readonly EventId<int> EVENT_USER_CREATE = new(nameof(EVENT_USER_CREATE));
    public static readonly EventId EVENT_LOGIN_GAME_STATE_CHANGE = new(nameof(EVENT_LOGIN_GAME_STATE_CHANGE));
    public static readonly EventId EVENT_LOADING_FINISHED = new(nameof(EVENT_LOADING_FINISHED));
    public static readonly EventId<float> EVENT_MAP_LOADING_PROGRESS_UPDATE = new(nameof(EVENT_MAP_LOADING_PROGRESS_UPDATE));
    public static readonly EventId<string> EVENT_ADJUST_SDK_LOGIN_SUCCEED = new(nameof(EVENT_ADJUST_SDK_LOGIN_SUCCEED));
    public static readonly EventId<string> EVENT_ADJUST_SDK_LOGIN_FAIL = new(nameof(EVENT_ADJUST_SDK_LOGIN_FAIL));
    public static readonly EventId<string> EVENT_ADJUST_SDK_PHONE_GET_CODE_DONE = new(nameof(EVENT_ADJUST_SDK_PHONE_GET_CODE_DONE));
    public static readonly EventId EVENT_ENTITY_DEINIT = new(nameof(EVENT_ENTITY_DEINIT));
    public static readonly EventId EVENT_CHECK_FOODBASE_ALLPICKUP = new(nameof(EVENT_CHECK_FOODBASE_ALLPICKUP));
    public static readonly EventId EVENT_CREATE_ROLE_QUICK_SET_NAME = new(nameof(EVENT_CREATE_ROLE_QUICK_SET_NAME));

    // World map and world battle
    public static readonly EventId EVENT_WORLD_MAP_DATA = new(nameof(EVENT_WORLD_MAP_DATA));
    public static readonly EventId EVENT_WORLD_MAP_OIL_DATA = new(nameof(EVENT_WORLD_MAP_OIL_DATA));
    public static readonly EventId EVENT_WORLD_BATTLE_PRE_FIGHT = new(nameof(EVENT_WORLD_BATTLE_PRE_FIGHT));
    public static readonly EventId EVENT_WORLD_BATTLE_BUY_POWER = new(nameof(EVENT_WORLD_BATTLE_BUY_POWER));
    public static readonly EventId EVENT_WORLD_BATTLE_LEAVE = new(nameof(EVENT_WORLD_BATTLE_LEAVE));
    public static readonly EventId EVENT_WORLD_BATTLE_BOSS = new(nameof(EVENT_WORLD_BATTLE_BOSS));
    public static readonly EventId EVENT_WORLD_BATTLE_FIGHT_RESULT = new(nameof(EVENT_WORLD_BATTLE_FIGHT_RESULT));
    public static readonly EventId EVENT_WORLD_BATTLE_SEEK_CITY = new(nameof(EVENT_WORLD_BATTLE_SEEK_CITY));

    // Stages, settings, names, conditions, NPCs and talents
    public static readonly EventId<EGameState, EGameState> EVENT_CHANGE_STAGE_PRE = new(nameof(EVENT_CHANGE_STAGE_PRE));
    public static readonly EventId<EGameState, EGameState> EVENT_CHANGE_STAGED = new(nameof(EVENT_CHANGE_STAGED));
    public static readonly EventId<long> EVENT_SETTING_UPDATE = new(nameof(EVENT_SETTING_UPDATE));
    public static readonly EventId EVENT_ON_TRIGGER = new(nameof(EVENT_ON_TRIGGER));
    public static readonly EventId EVENT_GET_RANDOM_NAME = new(nameof(EVENT_GET_RANDOM_NAME));
    public static readonly EventId EVENT_CHANGE_NAME = new(nameof(EVENT_CHANGE_NAME));
    public static readonly EventId EVENT_CONDITION_CHANGE = new(nameof(EVENT_CONDITION_CHANGE));
    public static readonly EventId EVENT_ENTER_PLAYER_NPC = new(nameof(EVENT_ENTER_PLAYER_NPC));
    public static readonly EventId EVENT_PICKUP_TALENT_TIP = new(nameof(EVENT_PICKUP_TALENT_TIP));
    public static readonly EventId EVENT_ON_EQUIP_TALENT_UPDATE = new(nameof(EVENT_ON_EQUIP_TALENT_UPDATE));
    public static readonly EventId EVENT_ON_EQUIP_MEMENTO_UPDATE = new(nameof(EVENT_ON_EQUIP_MEMENTO_UPDATE));
    public static readonly EventId EVENT_ON_GET_LIMIT_TALENT = new(nameof(EVENT_ON_GET_LIMIT_TALENT));
    public static readonly EventId EVENT_ON_USE_LIMIT_TALENT = new(nameof(EVENT_ON_USE_LIMIT_TALENT));
    public static readonly EventId EVENT_ON_NPC_EVENT_TRIGGER = new(nameof(EVENT_ON_NPC_EVENT_TRIGGER));
    public static readonly EventId EVENT_ON_NPC_EVENT_CHOOSE_BACK = new(nameof(EVENT_ON_NPC_EVENT_CHOOSE_BACK));
    public static readonly EventId EVENT_RECEIVE_ENTER_GAMING = new(nameof(EVENT_RECEIVE_ENTER_GAMING));
    public static readonly EventId EVENT_SETTLE_ACCOUNTS = new(nameof(EVENT_SETTLE_ACCOUNTS));
    public static readonly EventId EVENT_FURIES_SKILL_ITEM_DOWN = new(nameof(EVENT_FURIES_SKILL_ITEM_DOWN));

    // Tutorial and story
    public static readonly EventId<GuideTipVo> EVENT_GUIDE_NEXT = new(nameof(EVENT_GUIDE_NEXT));
    public static readonly EventId EVENT_GUIDE_STOP = new(nameof(EVENT_GUIDE_STOP));
    public static readonly EventId<int> EVENT_GUIDE_CUTOF_ENABLE = new(nameof(EVENT_GUIDE_CUTOF_ENABLE));
    public static readonly EventId<bool> EVENT_GUIDE_MySecretary_STATE = new(nameof(EVENT_GUIDE_MySecretary_STATE));
    public static readonly EventId EVENT_GUIDE_CLOSE_BLINK_MIDDLE_FRAME_POP = new(nameof(EVENT_GUIDE_CLOSE_BLINK_MIDDLE_FRAME_POP));
    public static readonly EventId<bool, float> EVENT_GUIDE_BLOCK_ALL_UI = new(nameof(EVENT_GUIDE_BLOCK_ALL_UI));
    public static readonly EventId EVENT_SEA_WAITING_VS_MONEY_EVENT = new(nameof(EVENT_SEA_WAITING_VS_MONEY_EVENT));
    public static readonly EventId EVNET_BUTTON_CLICK = new(nameof(EVNET_BUTTON_CLICK));
    public static readonly EventId EVENT_GUIDE_FIRST_URPERSON = new(nameof(EVENT_GUIDE_FIRST_URPERSON));
    public static readonly EventId EVENT_GUIDE_FIRST_REBIRTH_LEVEL30PERSON = new(nameof(EVENT_GUIDE_FIRST_REBIRTH_LEVEL30PERSON));
    public static readonly EventId EVENT_GUIDE_FIRST_BUILD_LIFETREE = new(nameof(EVENT_GUIDE_FIRST_BUILD_LIFETREE));
    public static readonly EventId EVENT_GUIDE_FIRST_LIFETREE_POSLING = new(nameof(EVENT_GUIDE_FIRST_LIFETREE_POSLING));
    public static readonly EventId EVENT_GUIDE_FIRST_PERSON_EQUIP = new(nameof(EVENT_GUIDE_FIRST_PERSON_EQUIP));
    public static readonly EventId EVENT_GUIDE_FIRST_BUILD_206 = new(nameof(EVENT_GUIDE_FIRST_BUILD_206));
    public static readonly EventId EVENT_GUIDE_FIRST_CREATECAR = new(nameof(EVENT_GUIDE_FIRST_CREATECAR));
    public static readonly EventId EVENT_GUIDE_FIRST_EQUIPCAR = new(nameof(EVENT_GUIDE_FIRST_EQUIPCAR));
    public static readonly EventId EVENT_GUIDE_FIRST_PVPAREAN = new(nameof(EVENT_GUIDE_FIRST_PVPAREAN));
    public static readonly EventId EVENT_GUIDE_FIRST_TASKACHIEVE = new(nameof(EVENT_GUIDE_FIRST_TASKACHIEVE));
    public static readonly EventId EVENT_GUIDE_FIRST_ONLINEREWARD = new(nameof(EVENT_GUIDE_FIRST_ONLINEREWARD));
    public static readonly EventId EVENT_GUIDE_FIRST_REVENUE = new(nameof(EVENT_GUIDE_FIRST_REVENUE));
    public static readonly EventId EVENT_GUIDE_FIRST_BUILD_203 = new(nameof(EVENT_GUIDE_FIRST_BUILD_203));
    public static readonly EventId EVENT_GUIDE_FIRST_PERSON_RECYCLING = new(nameof(EVENT_GUIDE_FIRST_PERSON_RECYCLING));
    public static readonly EventId EVENT_GUIDE_FIRST_CITYSTUDY = new(nameof(EVENT_GUIDE_FIRST_CITYSTUDY));
    public static readonly EventId EVENT_GUIDE_FIRST_KILLSCITY = new(nameof(EVENT_GUIDE_FIRST_KILLSCITY));
    public static readonly EventId EVENT_GUIDE_FIRST_WORLDBOSS = new(nameof(EVENT_GUIDE_FIRST_WORLDBOSS));
    public static readonly EventId EVENT_GUIDE_FIRST_PERSONALBOSS = new(nameof(EVENT_GUIDE_FIRST_PERSONALBOSS));
    public static readonly EventId EVENT_GUIDE_FIRST_HOTLELEVELUP3 = new(nameof(EVENT_GUIDE_FIRST_HOTLELEVELUP3));
    public static readonly EventId EVENT_SEA_BREAKE_VS_MONEY_DONE = new(nameof(EVENT_SEA_BREAKE_VS_MONEY_DONE));
    public static readonly EventId EVENT_GUIDESTORY_BOSS_IN_COMING = new(nameof(EVENT_GUIDESTORY_BOSS_IN_COMING));
    public static readonly EventId EVENT_GUIDESTORY_CUR_3D_HIGH_LIGHT = new(nameof(EVENT_GUIDESTORY_CUR_3D_HIGH_LIGHT));
    public static readonly EventId EVENT_GUIDESTORY_REMOVE_ENGINE_LIMIT = new(nameof(EVENT_GUIDESTORY_REMOVE_ENGINE_LIMIT));
    public static readonly EventId EVENT_GUIDESTORY_SHOW_UIJOY = new(nameof(EVENT_GUIDESTORY_SHOW_UIJOY));
    public static readonly EventId EVENT_GUIDESTORY_VIDEO = new(nameof(EVENT_GUIDESTORY_VIDEO));
    public static readonly EventId EVENT_GUIDESTORY_FIRSTCHARGE = new(nameof(EVENT_GUIDESTORY_FIRSTCHARGE));
    public static readonly EventId EVENT_GUIDESTORY_FIRSTCHARGE_FLY = new(nameof(EVENT_GUIDESTORY_FIRSTCHARGE_FLY));
    public static readonly EventId EVENT_SHOW_LIST = new(nameof(EVENT_SHOW_LIST));
    public static readonly EventId<int> EVENT_STORY_SHOW = new(nameof(EVENT_STORY_SHOW));
    public static readonly EventId<int> EVENT_STORY_CLOSE = new(nameof(EVENT_STORY_CLOSE));

    // Scenes, player and bosses
    public static readonly EventId<int> EVENT_ENTER_SCENCE = new(nameof(EVENT_ENTER_SCENCE));
    public static readonly EventId EVENT_RECEIVE_CHOOSE_TALENT = new(nameof(EVENT_RECEIVE_CHOOSE_TALENT));
    public static readonly EventId EVENT_RECEIVE_CHANGE_PROFESSION = new(nameof(EVENT_RECEIVE_CHANGE_PROFESSION));
    public static readonly EventId EVENT_USER_MOVE = new(nameof(EVENT_USER_MOVE));
    public static readonly EventId EVENT_TOKEN_CHANGE = new(nameof(EVENT_TOKEN_CHANGE));
    public static readonly EventId EVENT_EXP_CHANGE = new(nameof(EVENT_EXP_CHANGE));
    public static readonly EventId EVENT_CHANGE_BOSS_HP = new(nameof(EVENT_CHANGE_BOSS_HP));
    public static readonly EventId EVENT_SHOW_BOSS_HP = new(nameof(EVENT_SHOW_BOSS_HP));
    public static readonly EventId EVENT_HERO_DANGEROUS = new(nameof(EVENT_HERO_DANGEROUS));

    // Bag, items and equipment
    public static readonly EventId<bool> EVENT_CHARACTER_BAG = new(nameof(EVENT_CHARACTER_BAG));
    public static readonly EventId<HashSet<int>> EVENT_BAG_ITEM_UPDATE = new(nameof(EVENT_BAG_ITEM_UPDATE));
    public static readonly EventId EVENT_USE_MINUTEORHOUR_CARD = new(nameof(EVENT_USE_MINUTEORHOUR_CARD));
    public static readonly EventId<bool> EVENT_ITEM_USE = new(nameof(EVENT_ITEM_USE));
    public static readonly EventId EVENT_ITEM_SIFT = new(nameof(EVENT_ITEM_SIFT));
    public static readonly EventId<List<ItemInfo>> EVENT_ITEM_BOXPREVIEW = new(nameof(EVENT_ITEM_BOXPREVIEW));
    public static readonly EventId EVENT_ITEM_SELLANDRESOLVE = new(nameof(EVENT_ITEM_SELLANDRESOLVE));
    public static readonly EventId EVENT_ITEM_ITEMRESOLVE = new(nameof(EVENT_ITEM_ITEMRESOLVE));
    public static readonly EventId EVENT_REPUTATION_AWARD = new(nameof(EVENT_REPUTATION_AWARD));
    public static readonly EventId EVENT_EQUIP_OBJECT_DATA_CHANGE = new(nameof(EVENT_EQUIP_OBJECT_DATA_CHANGE));
    public static readonly EventId EVENT_HERO_ACTIVATE = new(nameof(EVENT_HERO_ACTIVATE));
    public static readonly EventId EVENT_CITYSIZE_PROMOTE = new(nameof(EVENT_CITYSIZE_PROMOTE));
    public static readonly EventId EVENT_WATCH_CITYSIZE_CHANGE = new(nameof(EVENT_WATCH_CITYSIZE_CHANGE));
    public static readonly EventId<bool> EVENT_MAINUI_SWITCH_WORLD = new(nameof(EVENT_MAINUI_SWITCH_WORLD));
    public static readonly EventId<int, int> EVENT_CITY_LEVEL_CHANGE = new(nameof(EVENT_CITY_LEVEL_CHANGE));
    public static readonly EventId EVENT_HERO_UP_SKILL_LEVEL = new(nameof(EVENT_HERO_UP_SKILL_LEVEL));
    public static readonly EventId EVENT_HERO_INIT = new(nameof(EVENT_HERO_INIT));
    public static readonly EventId EVENT_ITEM_LOCK = new(nameof(EVENT_ITEM_LOCK));
    public static readonly EventId EVENT_EQUIP_UP_STAR = new(nameof(EVENT_EQUIP_UP_STAR));
    public static readonly EventId<TableItemSubTypeEnum> EVENT_EQUIP_POS_UP_LEVEL = new(nameof(EVENT_EQUIP_POS_UP_LEVEL));
    public static readonly EventId EVENT_EQUIP_POS_QUICK_UP_LEVEL = new(nameof(EVENT_EQUIP_POS_QUICK_UP_LEVEL));
    public static readonly EventId EVENT_EQUIP_STONE_IN = new(nameof(EVENT_EQUIP_STONE_IN));
    public static readonly EventId EVENT_EQUIP_STONE_UP_LEVEL = new(nameof(EVENT_EQUIP_STONE_UP_LEVEL));
    public static readonly EventId EVENT_EQUIP_STONE_OUT = new(nameof(EVENT_EQUIP_STONE_OUT));
    public static readonly EventId EVENT_EQUIP_COMBIN = new(nameof(EVENT_EQUIP_COMBIN));

    // Money and player data
    public static readonly EventId<MoneyInfoVo> EVENT_MONEY_UPDATE = new(nameof(EVENT_MONEY_UPDATE));
    public static readonly EventId<MONEY_TYPE, int> EVENT_MONEY_UPDATE_DELAY_COUNT = new(nameof(EVENT_MONEY_UPDATE_DELAY_COUNT));
    public static readonly EventId<MONEY_TYPE> EVENT_MONEY_UPDATE_DELAY_END = new(nameof(EVENT_MONEY_UPDATE_DELAY_END));
    public static readonly EventId EVENT_MONEY_UPDATE_EXECUTE = new(nameof(EVENT_MONEY_UPDATE_EXECUTE));
    public static readonly EventId EVENT_USERDATA_POWER = new(nameof(EVENT_USERDATA_POWER));
    public static readonly EventId EVENT_USERDATA_EXP = new(nameof(EVENT_USERDATA_EXP));
    public static readonly EventId<int, int> EVENT_USERDATA_LV = new(nameof(EVENT_USERDATA_LV));
    public static readonly EventId EVENT_USERDATA_FIGHTDATA = new(nameof(EVENT_USERDATA_FIGHTDATA));
    public static readonly EventId EVENT_USERDATA_VIP = new(nameof(EVENT_USERDATA_VIP));
    public static readonly EventId EVENT_USERDATA_COMBATPOWER = new(nameof(EVENT_USERDATA_COMBATPOWER));
    public static readonly EventId EVENT_USERDATA_HANGUPPOWER = new(nameof(EVENT_USERDATA_HANGUPPOWER));
    public static readonly EventId<FlyMoneyInfo> EVENT_MONEYFLY = new(nameof(EVENT_MONEYFLY));
    public static readonly EventId<FlyMoneyInfo> EVENT_MONEYADD = new(nameof(EVENT_MONEYADD));
    public static readonly EventId EVENT_ROUND_MONSTERS_DIE = new(nameof(EVENT_ROUND_MONSTERS_DIE));
    public static readonly EventId<bool> EVENT_MAINUI_CARNIVAL_INT = new(nameof(EVENT_MAINUI_CARNIVAL_INT));

    // Dungeon, red points and stage selection
    public static readonly EventId EVENT_DUNGEON_NEXT = new(nameof(EVENT_DUNGEON_NEXT));
    public static readonly EventId EVENT_DUNGSON_OPEN_DOOR = new(nameof(EVENT_DUNGSON_OPEN_DOOR));
    public static readonly EventId EVENT_ENTER_DUNGSON = new(nameof(EVENT_ENTER_DUNGSON));
    public static readonly EventId EVENT_SHOW_MONSTER = new(nameof(EVENT_SHOW_MONSTER));
    public static readonly EventId EVENT_ENTER_ROOM_STAGE_DOOR = new(nameof(EVENT_ENTER_ROOM_STAGE_DOOR));
    public static readonly EventId EVENT_ENTER_DROP_BOX = new(nameof(EVENT_ENTER_DROP_BOX));
    public static readonly EventId<E_SystemID> EVENT_RED_POINT_UPDATE = new(nameof(EVENT_RED_POINT_UPDATE));
    public static readonly EventId EVENT_STAGE_SELECT_UI_ACTIVE = new(nameof(EVENT_STAGE_SELECT_UI_ACTIVE));
    public static readonly EventId EVENT_UPDATE_STAGE = new(nameof(EVENT_UPDATE_STAGE));

    // Pages
    public static readonly EventId EVENT_UIPAGE_FOCUS_CHANGE = new(nameof(EVENT_UIPAGE_FOCUS_CHANGE));
    public static readonly EventId<string> EVENT_UIPAGE_OPENUI = new(nameof(EVENT_UIPAGE_OPENUI));
    public static readonly EventId<string> EVENT_UIPAGE_CLOSEUI = new(nameof(EVENT_UIPAGE_CLOSEUI));
    public static readonly EventId<string> EVENT_UIPAGE_CLOSEUI_DONE = new(nameof(EVENT_UIPAGE_CLOSEUI_DONE));
    /// <summary>The window has another shape, and the nodes of all pages lie where they then belong.</summary>
    public static readonly EventId EVENT_SCREEN_RESIZED = new(nameof(EVENT_SCREEN_RESIZED));
    public static readonly EventId EVENT_CLOSE_BATTLEFAILUI = new(nameof(EVENT_CLOSE_BATTLEFAILUI));
    public static readonly EventId<float> EVENT_DISABLE_MAINUI_CHECK = new(nameof(EVENT_DISABLE_MAINUI_CHECK));
    public static readonly EventId EVENT_BATTLE_BOSS_WARNING_UI_CLOSE = new(nameof(EVENT_BATTLE_BOSS_WARNING_UI_CLOSE));

    // Chat and friends
    public static readonly EventId<ChatInfoVo> EVENT_CHATINFO_UPDATE = new(nameof(EVENT_CHATINFO_UPDATE));
    public static readonly EventId EVENT_CHAT_HISTORY = new(nameof(EVENT_CHAT_HISTORY));
    public static readonly EventId EVENT_FRIEND_GET_HERAT = new(nameof(EVENT_FRIEND_GET_HERAT));
    public static readonly EventId EVENT_AGREE_FRIEND_USER = new(nameof(EVENT_AGREE_FRIEND_USER));
    public static readonly EventId EVENT_NOT_AGREE_FRIEND_USER = new(nameof(EVENT_NOT_AGREE_FRIEND_USER));
    public static readonly EventId EVENT_FRIEND_GIVE_HEART = new(nameof(EVENT_FRIEND_GIVE_HEART));
    public static readonly EventId EVENT_FRIEND_AHREE_LIST = new(nameof(EVENT_FRIEND_AHREE_LIST));
    public static readonly EventId EVENT_FRIEND_INVITE_LIST = new(nameof(EVENT_FRIEND_INVITE_LIST));
    public static readonly EventId EVENT_FRIEND_INFO = new(nameof(EVENT_FRIEND_INFO));
    public static readonly EventId EVENT_FRIEND_LIST = new(nameof(EVENT_FRIEND_LIST));
    public static readonly EventId EVENT_FRIEND_CHECK_USER = new(nameof(EVENT_FRIEND_CHECK_USER));
    public static readonly EventId EVENT_FRIEND_DELETE = new(nameof(EVENT_FRIEND_DELETE));
    public static readonly EventId EVENT_INVITE_BeUser = new(nameof(EVENT_INVITE_BeUser));
    public static readonly EventId EVENT_GiveHeartBeUser = new(nameof(EVENT_GiveHeartBeUser));
    public static readonly EventId EVENT_FRIEND_UPDATEHEART = new(nameof(EVENT_FRIEND_UPDATEHEART));
    public static readonly EventId EVENT_FRIEND_REDPOINT_UPDATE = new(nameof(EVENT_FRIEND_REDPOINT_UPDATE));
    public static readonly EventId EVENT_RECV_EVENT_DATA = new(nameof(EVENT_RECV_EVENT_DATA));

    // Tasks, open functions and rank lists
    public static readonly EventId EVENT_TASK_GET_REWARD = new(nameof(EVENT_TASK_GET_REWARD));
    public static readonly EventId EVENT_TASK_UPDATE = new(nameof(EVENT_TASK_UPDATE));
    public static readonly EventId<int> EVENT_TASK_GET_SCORE_REWARD = new(nameof(EVENT_TASK_GET_SCORE_REWARD));
    public static readonly EventId EVENT_TASKACH_UPDATE = new(nameof(EVENT_TASKACH_UPDATE));
    public static readonly EventId<int> EVENT_TASK_GET_CHAPTER_REWARD = new(nameof(EVENT_TASK_GET_CHAPTER_REWARD));
    public static readonly EventId EVENT_TASK_CITY_STAGE_UPDATE = new(nameof(EVENT_TASK_CITY_STAGE_UPDATE));
    public static readonly EventId EVENT_UPDATE_TASKTITLE_DATA = new(nameof(EVENT_UPDATE_TASKTITLE_DATA));
    public static readonly EventId EVENT_UPDATE_TASKTITLE_UPLEVEL = new(nameof(EVENT_UPDATE_TASKTITLE_UPLEVEL));
    public static readonly EventId EVENT_TASK_MAINUI_WIDGET_UPDATE = new(nameof(EVENT_TASK_MAINUI_WIDGET_UPDATE));
    public static readonly EventId EVENT_CHANGE_DUNGSON_TYPE = new(nameof(EVENT_CHANGE_DUNGSON_TYPE));
    public static readonly EventId EVENT_RESET_TALENT_EFFECT = new(nameof(EVENT_RESET_TALENT_EFFECT));
    public static readonly EventId<int> EVENT_OPEN_FUNC = new(nameof(EVENT_OPEN_FUNC));
    public static readonly EventId EVENT_RANKLIST_UPDATE = new(nameof(EVENT_RANKLIST_UPDATE));
    public static readonly EventId EVENT_MOBAI_UPDATE = new(nameof(EVENT_MOBAI_UPDATE));
    public static readonly EventId EVENT_RANKLIST_SORTLAYER_UPDATE = new(nameof(EVENT_RANKLIST_SORTLAYER_UPDATE));
    public static readonly EventId EVENT_CHECK_OTHER_USER = new(nameof(EVENT_CHECK_OTHER_USER));

    // Alliance
    public static readonly EventId EVENT_CAMP_OPENUI = new(nameof(EVENT_CAMP_OPENUI));
    public static readonly EventId EVENT_CAMPDONATE_OPENUI = new(nameof(EVENT_CAMPDONATE_OPENUI));
    public static readonly EventId EVENT_CAMPSUPPORT_OPENUI = new(nameof(EVENT_CAMPSUPPORT_OPENUI));
    public static readonly EventId EVENT_CAMPSHOPUI_OPENUI = new(nameof(EVENT_CAMPSHOPUI_OPENUI));
    public static readonly EventId EVENT_CAMPTEAMBOSS_OPENUI = new(nameof(EVENT_CAMPTEAMBOSS_OPENUI));
    public static readonly EventId EVENT_CAMPWORLDBOSS_OPENUI = new(nameof(EVENT_CAMPWORLDBOSS_OPENUI));
    public static readonly EventId EVENT_CAMP_USERINFO_UPDATE = new(nameof(EVENT_CAMP_USERINFO_UPDATE));
    public static readonly EventId EVENT_CAMP_INFO_UPDATE = new(nameof(EVENT_CAMP_INFO_UPDATE));
    public static readonly EventId EVENT_CAMP_SIMPINFO_LIST_UPDATE = new(nameof(EVENT_CAMP_SIMPINFO_LIST_UPDATE));
    public static readonly EventId EVENT_CAMP_CHANGE_NOTE = new(nameof(EVENT_CAMP_CHANGE_NOTE));
    public static readonly EventId EVENT_CAMP_LOG_UPDATE = new(nameof(EVENT_CAMP_LOG_UPDATE));
    public static readonly EventId EVENT_CAMP_CONTRILIST_UPDATE = new(nameof(EVENT_CAMP_CONTRILIST_UPDATE));
    public static readonly EventId EVENT_CAMP_HISTORY_CONTRILIST_UPDATE = new(nameof(EVENT_CAMP_HISTORY_CONTRILIST_UPDATE));
    public static readonly EventId EVENT_CAMP_OFFCIAL_UPDATE = new(nameof(EVENT_CAMP_OFFCIAL_UPDATE));
    public static readonly EventId EVENT_CAMP_DONATEINFO_UPDATE = new(nameof(EVENT_CAMP_DONATEINFO_UPDATE));
    public static readonly EventId EVENT_CAMP_HELPINFO_MY_UPDATE = new(nameof(EVENT_CAMP_HELPINFO_MY_UPDATE));
    public static readonly EventId EVENT_CAMP_HELPINFO_ORH_UPDATE = new(nameof(EVENT_CAMP_HELPINFO_ORH_UPDATE));
    public static readonly EventId EVENT_CAMP_ON_CANCLEHELP = new(nameof(EVENT_CAMP_ON_CANCLEHELP));
    public static readonly EventId EVENT_CAMP_SKILL_UPDATE = new(nameof(EVENT_CAMP_SKILL_UPDATE));
    public static readonly EventId EVENT_CAMP_GIFT_UPDATE = new(nameof(EVENT_CAMP_GIFT_UPDATE));

    // City and buildings
    public static readonly EventId EVENT_CITY_INIT_DONE = new(nameof(EVENT_CITY_INIT_DONE));
    public static readonly EventId EVENT_DELETE_BUILDING_OBJ = new(nameof(EVENT_DELETE_BUILDING_OBJ));
    public static readonly EventId<LCCityBuildingVo> EVENT_BUILD_UP_LEVEL = new(nameof(EVENT_BUILD_UP_LEVEL));
    public static readonly EventId EVENT_BUILD_UP_LEVEL_CARD = new(nameof(EVENT_BUILD_UP_LEVEL_CARD));
    public static readonly EventId<int> EVENT_BUILD_BROKEN = new(nameof(EVENT_BUILD_BROKEN));
    public static readonly EventId<List<LCCityBuildingVo>> EVENT_BUILD_LIST_PROPERTY = new(nameof(EVENT_BUILD_LIST_PROPERTY));
    public static readonly EventId<int> EVENT_BUILD_MOVE = new(nameof(EVENT_BUILD_MOVE));
    public static readonly EventId EVENT_BUILD_PACK_INFO = new(nameof(EVENT_BUILD_PACK_INFO));
    public static readonly EventId EVENT_BUILD_STAYIN_UPDATE = new(nameof(EVENT_BUILD_STAYIN_UPDATE));
    public static readonly EventId<LCCityBuildingVo> EVEVT_BUILD_UP_STAR = new(nameof(EVEVT_BUILD_UP_STAR));
    public static readonly EventId EVEVT_BUILD_SET_EMPLOENUM = new(nameof(EVEVT_BUILD_SET_EMPLOENUM));
    public static readonly EventId<LCCityBuildingVo> EVEVT_BUILD_CAR_PRODUCE_INFO_UPDATE = new(nameof(EVEVT_BUILD_CAR_PRODUCE_INFO_UPDATE));
    public static readonly EventId EVEVT_BUILD_PRODUCE_INFO_UPDATE = new(nameof(EVEVT_BUILD_PRODUCE_INFO_UPDATE));
    public static readonly EventId EVENT_CITY_EVENT_REWARD = new(nameof(EVENT_CITY_EVENT_REWARD));
    public static readonly EventId EVENT_CITY_EVENT_UPDATE = new(nameof(EVENT_CITY_EVENT_UPDATE));
    public static readonly EventId EVENT_CITY_TOWNHALL_DATA = new(nameof(EVENT_CITY_TOWNHALL_DATA));
    public static readonly EventId<CityEventHappyVo> EVENT_CITY_EVENT_HAPPY = new(nameof(EVENT_CITY_EVENT_HAPPY));
    public static readonly EventId EVENT_BUILD_CARD_UPDATE_BASE_INFO = new(nameof(EVENT_BUILD_CARD_UPDATE_BASE_INFO));
    public static readonly EventId EVENT_BUILD_CARD_UPDATE_INFO = new(nameof(EVENT_BUILD_CARD_UPDATE_INFO));
    public static readonly EventId EVENT_BUILD_CARD_REFRESH = new(nameof(EVENT_BUILD_CARD_REFRESH));
    public static readonly EventId EVENT_BUILD_CARD_BROKEN = new(nameof(EVENT_BUILD_CARD_BROKEN));
    public static readonly EventId EVENT_REFRESH_BUILD_CARD_SLOT = new(nameof(EVENT_REFRESH_BUILD_CARD_SLOT));
    public static readonly EventId EVENT_BUILD_UPDATE_GRID_LIST = new(nameof(EVENT_BUILD_UPDATE_GRID_LIST));
    public static readonly EventId EVENT_BUILDING_UNLOCK_INFO_UI_CLOSE = new(nameof(EVENT_BUILDING_UNLOCK_INFO_UI_CLOSE));
    public static readonly EventId EVENT_SEA_ISLAND_MANUAL_ROB_CLICK = new(nameof(EVENT_SEA_ISLAND_MANUAL_ROB_CLICK));
    public static readonly EventId EVENT_CITY_DAY_MODE_UPDATE = new(nameof(EVENT_CITY_DAY_MODE_UPDATE));
    public static readonly EventId EVENT_CITY_DAY_MODE_SWITCH_IMPL = new(nameof(EVENT_CITY_DAY_MODE_SWITCH_IMPL));
    public static readonly EventId EVENT_UPDATE_BUILDING_FUNCTIONSTATE = new(nameof(EVENT_UPDATE_BUILDING_FUNCTIONSTATE));
    public static readonly EventId<TableBuilding> EVENT_REQUSET_BUILDING = new(nameof(EVENT_REQUSET_BUILDING));
    public static readonly EventId EVENT_REQUSET_BUILDING_UP_LEVELORSTAR = new(nameof(EVENT_REQUSET_BUILDING_UP_LEVELORSTAR));

    // Heroes and hero gear
    public static readonly EventId<int> EVENT_PERSON_LVUP_UPDATE = new(nameof(EVENT_PERSON_LVUP_UPDATE));
    public static readonly EventId<bool, List<int>> EVENT_PERSON_STARUP_UPDATE = new(nameof(EVENT_PERSON_STARUP_UPDATE));
    public static readonly EventId<int> EVENT_PERSON_BOOKREAD_UPDATE = new(nameof(EVENT_PERSON_BOOKREAD_UPDATE));
    public static readonly EventId<bool> EVENT_PERSON_BOOKREADNEXT_UPDATE = new(nameof(EVENT_PERSON_BOOKREADNEXT_UPDATE));
    public static readonly EventId EVENT_PERSON_FIGHT_CALLBACK = new(nameof(EVENT_PERSON_FIGHT_CALLBACK));
    public static readonly EventId<int, int, int, bool> EVENT_PERSONUI_FIGHT_UPDATE = new(nameof(EVENT_PERSONUI_FIGHT_UPDATE));
    public static readonly EventId<int> EVENT_PERSON_FIGHT_CALLBACK_TYPE = new(nameof(EVENT_PERSON_FIGHT_CALLBACK_TYPE));
    public static readonly EventId EVENT_PERSON_RESOLVE_CALLBACK = new(nameof(EVENT_PERSON_RESOLVE_CALLBACK));
    public static readonly EventId EVENT_PERSON_OPENPOS_CALLBACK = new(nameof(EVENT_PERSON_OPENPOS_CALLBACK));
    public static readonly EventId EVENT_PERSON_UPDATE = new(nameof(EVENT_PERSON_UPDATE));
    public static readonly EventId<LCCityBuildingVo> EVENT_BUILDSTAYIN_CALLBACK = new(nameof(EVENT_BUILDSTAYIN_CALLBACK));
    public static readonly EventId<LCCityBuildingVo> EVENT_BUILDEXIT_CALLBACK = new(nameof(EVENT_BUILDEXIT_CALLBACK));
    public static readonly EventId EVENT_TEAMPOWER_CALLBACK = new(nameof(EVENT_TEAMPOWER_CALLBACK));
    public static readonly EventId EVENT_PERSON_PROPS_UPDATE = new(nameof(EVENT_PERSON_PROPS_UPDATE));
    public static readonly EventId<int> EVENT_PERSON_REBIRTH_UPDATE = new(nameof(EVENT_PERSON_REBIRTH_UPDATE));
    public static readonly EventId EVENT_PERSON_UNEQUIPRIDE_UPDATE = new(nameof(EVENT_PERSON_UNEQUIPRIDE_UPDATE));
    public static readonly EventId<int> EVENT_PERSONMAP_ACTIVE_UPDATE = new(nameof(EVENT_PERSONMAP_ACTIVE_UPDATE));
    public static readonly EventId EVENT_PERSONMAP_UPDATE = new(nameof(EVENT_PERSONMAP_UPDATE));
    public static readonly EventId EVENT_SEACHER_POWER = new(nameof(EVENT_SEACHER_POWER));
    public static readonly EventId EVENT_PERSONSUMOUNT_UPDATE = new(nameof(EVENT_PERSONSUMOUNT_UPDATE));
    public static readonly EventId<int, bool> EVENT_PERSON_SET_LOCKSTATE = new(nameof(EVENT_PERSON_SET_LOCKSTATE));
    public static readonly EventId EVENT_CLOSE_PERSON_SUMOUNTORUNLOCKSKILL = new(nameof(EVENT_CLOSE_PERSON_SUMOUNTORUNLOCKSKILL));
    public static readonly EventId<Vector3> EVENT_PERSON_OPENSKILLANIM_COMPLETE = new(nameof(EVENT_PERSON_OPENSKILLANIM_COMPLETE));
    public static readonly EventId<int> EVENT_PERSON_ADDEQUIP2022 = new(nameof(EVENT_PERSON_ADDEQUIP2022));
    public static readonly EventId<int> EVENT_PERSON_REMOVEEQUIP2022 = new(nameof(EVENT_PERSON_REMOVEEQUIP2022));
    public static readonly EventId<int> EVENT_PERSON_LOCKEQUIP2022 = new(nameof(EVENT_PERSON_LOCKEQUIP2022));
    public static readonly EventId<long> EVENT_ITEM_LOCKEQUIP2022 = new(nameof(EVENT_ITEM_LOCKEQUIP2022));
    public static readonly EventId<int> EVENT_PERSON_UPLEVEL_EQUIP2022 = new(nameof(EVENT_PERSON_UPLEVEL_EQUIP2022));
    public static readonly EventId<long> EVENT_ITEM_EQUIP_UPLEVEL2022 = new(nameof(EVENT_ITEM_EQUIP_UPLEVEL2022));
    public static readonly EventId<int> EVENT_PERSON_UPDATE_RECAST2022 = new(nameof(EVENT_PERSON_UPDATE_RECAST2022));
    public static readonly EventId<long> EVENT_ITEM_UPDATE_RECAST2022 = new(nameof(EVENT_ITEM_UPDATE_RECAST2022));
    public static readonly EventId<int> EVENT_PERSON_DETAIL_ATTRIBUTE_UPDATE = new(nameof(EVENT_PERSON_DETAIL_ATTRIBUTE_UPDATE));

    // Recruiting centre and arena
    public static readonly EventId EVENT_TALENTCENTER_INVITE_CALLBACK = new(nameof(EVENT_TALENTCENTER_INVITE_CALLBACK));
    public static readonly EventId EVENT_TALENTCENTER_GETREWARD_CALLBACK = new(nameof(EVENT_TALENTCENTER_GETREWARD_CALLBACK));
    public static readonly EventId EVENT_TALENTCENTER_QUICKTIME_CALLBACK = new(nameof(EVENT_TALENTCENTER_QUICKTIME_CALLBACK));
    public static readonly EventId EVENT_TALENTCENTER_ISCANGETREWARD_CALLBACK = new(nameof(EVENT_TALENTCENTER_ISCANGETREWARD_CALLBACK));
    public static readonly EventId EVENT_PVPARENA_BASEDATA_CALLBACK = new(nameof(EVENT_PVPARENA_BASEDATA_CALLBACK));
    public static readonly EventId EVENT_PVPARENA_FIGHTLIST_CALLBACK = new(nameof(EVENT_PVPARENA_FIGHTLIST_CALLBACK));
    public static readonly EventId EVENT_PVPARENA_GETREWARD_CALLBACK = new(nameof(EVENT_PVPARENA_GETREWARD_CALLBACK));
    public static readonly EventId EVENT_PVPARENA_BUYROOMNUM_CALLBACK = new(nameof(EVENT_PVPARENA_BUYROOMNUM_CALLBACK));
    public static readonly EventId EVENT_PVPARENA_FIGHT_CALLBACK = new(nameof(EVENT_PVPARENA_FIGHT_CALLBACK));
    public static readonly EventId EVENT_PVPARENT_FIGHT_RECORD = new(nameof(EVENT_PVPARENT_FIGHT_RECORD));

    // Market, production, orders and port
    public static readonly EventId EVENT_MARKET_LIST_UPDATE = new(nameof(EVENT_MARKET_LIST_UPDATE));
    public static readonly EventId<int> EVENT_MARKET_BUY_BACK = new(nameof(EVENT_MARKET_BUY_BACK));
    public static readonly EventId EVENT_MARKET_BUYBOX = new(nameof(EVENT_MARKET_BUYBOX));
    public static readonly EventId<MarketTypeEnum> EVENT_MARKETTYPE_LIST_UPDATE = new(nameof(EVENT_MARKETTYPE_LIST_UPDATE));
    public static readonly EventId<MarketTypeEnum> EVENT_MARKETTYPE_BUY_BACK = new(nameof(EVENT_MARKETTYPE_BUY_BACK));
    public static readonly EventId<bool> EVENT_CLOSEOROPEN_MARKETUI_CLICK = new(nameof(EVENT_CLOSEOROPEN_MARKETUI_CLICK));
    public static readonly EventId EVENT_MARKET_DRAWCARD_CALLBACK = new(nameof(EVENT_MARKET_DRAWCARD_CALLBACK));
    public static readonly EventId EVENT_ROAD_REWARD_CALLBACK = new(nameof(EVENT_ROAD_REWARD_CALLBACK));
    public static readonly EventId EVENT_BUILDOUTPUT_OUTPUT__CALLBACK = new(nameof(EVENT_BUILDOUTPUT_OUTPUT__CALLBACK));
    public static readonly EventId EVENT_BUILDOUTPUT_MAKEPRODUCT_CALLBACK = new(nameof(EVENT_BUILDOUTPUT_MAKEPRODUCT_CALLBACK));
    public static readonly EventId EVENT_BUILDOUTPUT_QUICK_CALLBACK = new(nameof(EVENT_BUILDOUTPUT_QUICK_CALLBACK));
    public static readonly EventId EVENT_BUILDOUTPUT_BUILDING_UPDATE = new(nameof(EVENT_BUILDOUTPUT_BUILDING_UPDATE));
    public static readonly EventId EVENT_BUILDOUTPUT_MOVEUPDATE__CALLBACK = new(nameof(EVENT_BUILDOUTPUT_MOVEUPDATE__CALLBACK));
    public static readonly EventId EVENT_BUILDORDER_SUCCESS_CALLBACK = new(nameof(EVENT_BUILDORDER_SUCCESS_CALLBACK));
    public static readonly EventId EVENT_BUILDORDER_DELETE_CALLBACK = new(nameof(EVENT_BUILDORDER_DELETE_CALLBACK));
    public static readonly EventId EVENT_BUILDORDER_CALLBACK = new(nameof(EVENT_BUILDORDER_CALLBACK));
    public static readonly EventId EVENT_BUILDPORT_BUY_CALLBACK = new(nameof(EVENT_BUILDPORT_BUY_CALLBACK));
    public static readonly EventId EVENT_BUILDPORT_GOTOSEA_CALLBACK = new(nameof(EVENT_BUILDPORT_GOTOSEA_CALLBACK));
    public static readonly EventId EVENT_BUILDPORT_REWARD_CALLBACK = new(nameof(EVENT_BUILDPORT_REWARD_CALLBACK));
    public static readonly EventId EVENT_BUILDPORT_UPDATE_CALLBACK = new(nameof(EVENT_BUILDPORT_UPDATE_CALLBACK));
    public static readonly EventId EVENT_BUILDPORT_QUICKSHIP_CALLBACK = new(nameof(EVENT_BUILDPORT_QUICKSHIP_CALLBACK));
    public static readonly EventId EVENT_TRAIN_UPDATEDATA_CALLBACK = new(nameof(EVENT_TRAIN_UPDATEDATA_CALLBACK));
    public static readonly EventId EVENT_ONLINE_UPDATEDATA_CALLBACK = new(nameof(EVENT_ONLINE_UPDATEDATA_CALLBACK));

    // Battle and match-three
    public static readonly EventId EVENT_BATTLE_START = new(nameof(EVENT_BATTLE_START));
    public static readonly EventId EVENT_BATTLE_CHECK = new(nameof(EVENT_BATTLE_CHECK));
    public static readonly EventId EVENT_BATTLE_GAME_OVER = new(nameof(EVENT_BATTLE_GAME_OVER));
    public static readonly EventId EVENT_BATTLE_FORCE_DRAG_END = new(nameof(EVENT_BATTLE_FORCE_DRAG_END));
    public static readonly EventId EVENT_BATTLE_PLAY_SLIP_ANIM = new(nameof(EVENT_BATTLE_PLAY_SLIP_ANIM));
    public static readonly EventId EVENT_BATTLE_TRIGGER_ATTACK = new(nameof(EVENT_BATTLE_TRIGGER_ATTACK));
    public static readonly EventId EVENT_BATTLE_TRIGGER_COMBINE = new(nameof(EVENT_BATTLE_TRIGGER_COMBINE));
    public static readonly EventId EVENT_BATTLE_BOSS_ATTACK = new(nameof(EVENT_BATTLE_BOSS_ATTACK));
    public static readonly EventId EVENT_BATTLE_PERSON_SHOWTIME = new(nameof(EVENT_BATTLE_PERSON_SHOWTIME));
    public static readonly EventId EVENT_BATTLE_BOSS_SHOWTIME = new(nameof(EVENT_BATTLE_BOSS_SHOWTIME));
    public static readonly EventId EVENT_BATTLE_UPDATE_TURN = new(nameof(EVENT_BATTLE_UPDATE_TURN));
    public static readonly EventId EVENT_BATTLE_SKILL_TRIGGER_SUCCESS = new(nameof(EVENT_BATTLE_SKILL_TRIGGER_SUCCESS));
    public static readonly EventId EVENT_BATTLE_SKILL_DO_STEP_SUCCESS = new(nameof(EVENT_BATTLE_SKILL_DO_STEP_SUCCESS));
    public static readonly EventId EVENT_BATTLE_FIGHT_EFFECT = new(nameof(EVENT_BATTLE_FIGHT_EFFECT));
    public static readonly EventId EVENT_BATTLE_NEXT_ELEMENT_UPDATE = new(nameof(EVENT_BATTLE_NEXT_ELEMENT_UPDATE));
    public static readonly EventId EVENT_BATTLE_SKILL_TURN_EFFECT = new(nameof(EVENT_BATTLE_SKILL_TURN_EFFECT));
    public static readonly EventId EVENT_BATTLE_SKILL_BUFF_ITEM_UPDATE = new(nameof(EVENT_BATTLE_SKILL_BUFF_ITEM_UPDATE));
    public static readonly EventId<MTMgr.E_Stage> EVENT_MT_LOADING_STAGE_CHANGE = new(nameof(EVENT_MT_LOADING_STAGE_CHANGE));
    public static readonly EventId<ReSendDefines.E_ID, bool> EVENT_RESEND_CALL = new(nameof(EVENT_RESEND_CALL));
    public static readonly EventId<ReSendDefines.E_ID, bool> EVENT_RESEND_DONE = new(nameof(EVENT_RESEND_DONE));
    public static readonly EventId<string> EVENT_JUMP_BY_STRING = new(nameof(EVENT_JUMP_BY_STRING));
    public static readonly EventId EVENT_MT_FIGHT_START = new(nameof(EVENT_MT_FIGHT_START));
    public static readonly EventId EVENT_MT_FIGHT_START_DATA_ERROR = new(nameof(EVENT_MT_FIGHT_START_DATA_ERROR));
    public static readonly EventId EVENT_MT_PVP_GAME_OK = new(nameof(EVENT_MT_PVP_GAME_OK));
    public static readonly EventId EVENT_FIGHT_SHOW_DIALOG = new(nameof(EVENT_FIGHT_SHOW_DIALOG));
    public static readonly EventId EVENT_FIGHT_SHOW_DIALOG_FIGHT_ISLAND = new(nameof(EVENT_FIGHT_SHOW_DIALOG_FIGHT_ISLAND));
    public static readonly EventId EVENT_MT_WTF_MODE = new(nameof(EVENT_MT_WTF_MODE));
    public static readonly EventId EVENT_MT_NEW_TURN = new(nameof(EVENT_MT_NEW_TURN));
    public static readonly EventId EVENT_MT_NEW_ROUND = new(nameof(EVENT_MT_NEW_ROUND));
    public static readonly EventId EVENT_MT_SEND_FIGHT_OPR = new(nameof(EVENT_MT_SEND_FIGHT_OPR));
    public static readonly EventId<List<ItemInfo>> EVENT_MT_FIGHT_DONE_AWARD = new(nameof(EVENT_MT_FIGHT_DONE_AWARD));
    public static readonly EventId EVENT_MT_DISCONNECT = new(nameof(EVENT_MT_DISCONNECT));
    public static readonly EventId EVENT_MT_FREE = new(nameof(EVENT_MT_FREE));
    public static readonly EventId EVENT_MT_BUSY = new(nameof(EVENT_MT_BUSY));
    public static readonly EventId EVENT_MT_SERVER_AUTO_MOVE_UPDATE = new(nameof(EVENT_MT_SERVER_AUTO_MOVE_UPDATE));
    public static readonly EventId EVENT_MT_RESET_UI = new(nameof(EVENT_MT_RESET_UI));
    public static readonly EventId EVENT_MT_PLAY_BG_ANIM = new(nameof(EVENT_MT_PLAY_BG_ANIM));
    public static readonly EventId EVENT_MT_AUTO_MOVE = new(nameof(EVENT_MT_AUTO_MOVE));
    public static readonly EventId<MatchThreeUI.MatchThreeUIPosScaleInfo> EVENT_MT_UI_SET_DST_POS = new(nameof(EVENT_MT_UI_SET_DST_POS));
    public static readonly EventId EVENT_MT_UI_STOP_DST_POS = new(nameof(EVENT_MT_UI_STOP_DST_POS));
    public static readonly EventId<E_SystemID> EVENT_MT_AUTO_BATTLE_PAUSE = new(nameof(EVENT_MT_AUTO_BATTLE_PAUSE));
    public static readonly EventId<E_SystemID> EVENT_MT_AUTO_BATTLE_PAUSE_REVERT = new("EVENT_MT_PAUSE_AUTO_BATTLE");
    public static readonly EventId EVENT_MT_BOARD_BUFF_LIST_UPDATE = new(nameof(EVENT_MT_BOARD_BUFF_LIST_UPDATE));
    public static readonly EventId EVENT_MT_HIDE_DRAG_SKILL = new(nameof(EVENT_MT_HIDE_DRAG_SKILL));
    public static readonly EventId<MTPassiveSkillTriggerEventInfo> EVENT_MT_TRIGGER_PASSIVE_SKILL = new(nameof(EVENT_MT_TRIGGER_PASSIVE_SKILL));
    public static readonly EventId<bool> EVENT_MT_GUIDE_MIDDLE_TEXT_CLICK_CLOSE = new(nameof(EVENT_MT_GUIDE_MIDDLE_TEXT_CLICK_CLOSE));

    // Sea chapters
    public static readonly EventId EVENT_SEA_ENTER_ISLAND = new(nameof(EVENT_SEA_ENTER_ISLAND));
    public static readonly EventId EVENT_SEA_EXIT_ISLAND = new(nameof(EVENT_SEA_EXIT_ISLAND));
    public static readonly EventId EVENT_SEA_WILL_EXIT_ISLAND = new(nameof(EVENT_SEA_WILL_EXIT_ISLAND));
    public static readonly EventId EVENT_SEA_REQUEST_ISLAND_EVENT = new(nameof(EVENT_SEA_REQUEST_ISLAND_EVENT));
    public static readonly EventId EVENT_SEA_REQUEST_ISLAND_EVENT_DONE = new(nameof(EVENT_SEA_REQUEST_ISLAND_EVENT_DONE));
    public static readonly EventId<int> EVENT_SEA_CHAPTER_UPDATE = new(nameof(EVENT_SEA_CHAPTER_UPDATE));
    public static readonly EventId EVENT_SEA_FIGHT_ISLAND = new(nameof(EVENT_SEA_FIGHT_ISLAND));
    public static readonly EventId EVENT_SEA_CHAPTER_WILL_CHANGE = new(nameof(EVENT_SEA_CHAPTER_WILL_CHANGE));
    public static readonly EventId<int> EVENT_SEA_CHAPTER_DATA_READY = new("EVENT_SEA_CHAPTER_READY");
    public static readonly EventId EVENT_SEA_CHAPTER_SWITCH_DONE = new(nameof(EVENT_SEA_CHAPTER_SWITCH_DONE));
    public static readonly EventId EVENT_SEA_ADD_NEW_CELL = new(nameof(EVENT_SEA_ADD_NEW_CELL));
    public static readonly EventId<SeaIslandEngine.CollisionInfo> EVENT_SEA_ISLAND_COLLISION = new(nameof(EVENT_SEA_ISLAND_COLLISION));
    public static readonly EventId EVENT_SEA_ISLAND_NEW_BUILDING = new(nameof(EVENT_SEA_ISLAND_NEW_BUILDING));
    public static readonly EventId EVENT_SEA_ISLAND_SET_ROAD = new(nameof(EVENT_SEA_ISLAND_SET_ROAD));
    public static readonly EventId<int> EVENT_SEA_ISLAND_CUR_CHAPTER_UPDATE = new(nameof(EVENT_SEA_ISLAND_CUR_CHAPTER_UPDATE));
    public static readonly EventId EVENT_SEA_ENTRY_CHAPTER_PORTAL = new(nameof(EVENT_SEA_ENTRY_CHAPTER_PORTAL));
    public static readonly EventId<int, List<ItemInfo>> EVENT_SEA_ISLAND_EVENT_OPR_DONE = new(nameof(EVENT_SEA_ISLAND_EVENT_OPR_DONE));
    public static readonly EventId<int, int> EVENT_SEA_ISLAND_GET_REWARD = new(nameof(EVENT_SEA_ISLAND_GET_REWARD));
    public static readonly EventId<int> EVENT_SEA_ISLAND_BUFF_UPDATE = new(nameof(EVENT_SEA_ISLAND_BUFF_UPDATE));
    public static readonly EventId EVENT_SEA_ISLAND_NEW_TREASURE_KEY = new(nameof(EVENT_SEA_ISLAND_NEW_TREASURE_KEY));
    public static readonly EventId EVENT_SEA_ISLAND_NEW_TREASURE_KEY_UPDATE_UI = new(nameof(EVENT_SEA_ISLAND_NEW_TREASURE_KEY_UPDATE_UI));
    public static readonly EventId EVENT_SEA_ISLAND_NEW_CHAPTER = new(nameof(EVENT_SEA_ISLAND_NEW_CHAPTER));
    public static readonly EventId EVENT_SEA_ISLAND_PREFAB_CLEAR = new(nameof(EVENT_SEA_ISLAND_PREFAB_CLEAR));
    public static readonly EventId EVENT_SEA_ISLAND_NPC_SILENCE_ENTER = new(nameof(EVENT_SEA_ISLAND_NPC_SILENCE_ENTER));
    public static readonly EventId EVENT_SEA_ISLAND_CREATE_NPC_ISLAND_SAME_CHAPTER = new(nameof(EVENT_SEA_ISLAND_CREATE_NPC_ISLAND_SAME_CHAPTER));
    public static readonly EventId EVENT_SEA_ISLAND_CREATE_NPC_ISLAND_CLOUD_DONE = new(nameof(EVENT_SEA_ISLAND_CREATE_NPC_ISLAND_CLOUD_DONE));
    public static readonly EventId EVENT_SEA_ISLAND_CREATE_NPC_ISLAND_CREATE_DONE = new(nameof(EVENT_SEA_ISLAND_CREATE_NPC_ISLAND_CREATE_DONE));
    public static readonly EventId EVENT_SEA_ISLAND_SEA_UI_EXIT = new(nameof(EVENT_SEA_ISLAND_SEA_UI_EXIT));
    public static readonly EventId<int> EVENT_SEA_ISLAND_WIPE_DOWN_DONE = new(nameof(EVENT_SEA_ISLAND_WIPE_DOWN_DONE));
    public static readonly EventId<int> EVENT_SEA_ISLAND_GET_FIRST_AWARD_DONE = new(nameof(EVENT_SEA_ISLAND_GET_FIRST_AWARD_DONE));
    public static readonly EventId EVENT_SEA_CHAPTER_TARGET_UPDATE = new(nameof(EVENT_SEA_CHAPTER_TARGET_UPDATE));
    public static readonly EventId<int> EVENT_SEA_CHAPTER_OPEN_AREAMIST = new(nameof(EVENT_SEA_CHAPTER_OPEN_AREAMIST));
    public static readonly EventId<int> EVENT_SEA_CHAPTER_OPEN_AREAMIST_BACK = new(nameof(EVENT_SEA_CHAPTER_OPEN_AREAMIST_BACK));
    public static readonly EventId EVENT_SEA_CHAPTER_REVENUE_AWARD_UPDATE = new("EVENT_SEA_CHAPTER_REVENUE_UPDATE_");
    public static readonly EventId EVENT_SEA_CHAPTER_EVENT_OPR_BACK = new(nameof(EVENT_SEA_CHAPTER_EVENT_OPR_BACK));
    public static readonly EventId EVENT_SEA_CHAPTER_EVENT_UPDATE = new(nameof(EVENT_SEA_CHAPTER_EVENT_UPDATE));
    public static readonly EventId<bool> EVENT_SEA_MAIN_CITY_ENGINE_UPDATE = new(nameof(EVENT_SEA_MAIN_CITY_ENGINE_UPDATE));
    public static readonly EventId EVENT_SEA_MAIN_CITY_CAMERA_SCALE_DONE = new(nameof(EVENT_SEA_MAIN_CITY_CAMERA_SCALE_DONE));
    public static readonly EventId EVENT_SEA_SWITCH_SELECT_CHAPTER = new(nameof(EVENT_SEA_SWITCH_SELECT_CHAPTER));
    public static readonly EventId EVENT_SEA_PLAY_TITLE_ANIM = new(nameof(EVENT_SEA_PLAY_TITLE_ANIM));
    public static readonly EventId EVENT_SEA_CREATE_BOSS_ISLAND = new(nameof(EVENT_SEA_CREATE_BOSS_ISLAND));
    public static readonly EventId EVENT_SEA_ENTER_SHOW_TIME = new(nameof(EVENT_SEA_ENTER_SHOW_TIME));
    public static readonly EventId EVENT_SEA_PLAY_SEA_MAIN_UI_IN = new(nameof(EVENT_SEA_PLAY_SEA_MAIN_UI_IN));
    public static readonly EventId EVENT_SEA_WORLD_MAP_SWITCH_CHAPTER = new(nameof(EVENT_SEA_WORLD_MAP_SWITCH_CHAPTER));
    public static readonly EventId<E_SystemID> EVENT_SEA_MAIN_UI_HIDE = new(nameof(EVENT_SEA_MAIN_UI_HIDE));
    public static readonly EventId<E_SystemID> EVENT_SEA_MAIN_UI_HIDE_REVERT = new(nameof(EVENT_SEA_MAIN_UI_HIDE_REVERT));
    public static readonly EventId EVENT_SEA_WORD_MAP_UI_CLOSE = new(nameof(EVENT_SEA_WORD_MAP_UI_CLOSE));
    public static readonly EventId EVENT_SEA_CHAPTER_YQMM = new(nameof(EVENT_SEA_CHAPTER_YQMM));

    // Shared world map
    public static readonly EventId<int, int> EVENT_NWORLD_GAMESTATE = new(nameof(EVENT_NWORLD_GAMESTATE));
    public static readonly EventId<int, int> EVENT_NWORLD_GAMESTATE_OPPAGE = new(nameof(EVENT_NWORLD_GAMESTATE_OPPAGE));
    public static readonly EventId EVENT_NWORLD_REFRESH_WORLD = new(nameof(EVENT_NWORLD_REFRESH_WORLD));
    public static readonly EventId EVENT_NWORLD_MAP_CAMREA_MOVE = new(nameof(EVENT_NWORLD_MAP_CAMREA_MOVE));
    public static readonly EventId EVENT_NWORLD_MAP_REQUEST_SERVER_DATA = new(nameof(EVENT_NWORLD_MAP_REQUEST_SERVER_DATA));
    public static readonly EventId<NWCellVo> EVENT_NWORLD_CLICK_BUILDING = new(nameof(EVENT_NWORLD_CLICK_BUILDING));
    public static readonly EventId<long> EVENT_NWORLD_CLICK_SHIP = new(nameof(EVENT_NWORLD_CLICK_SHIP));
    public static readonly EventId<int, MeCampQueuePosVo> EVENT_NWORLD_UPDATE_MY_LINE_DATA = new(nameof(EVENT_NWORLD_UPDATE_MY_LINE_DATA));
    public static readonly EventId<NWIslandFarmCtrl> EVENT_NWWORLD_CLICK_FINACA_CELL = new(nameof(EVENT_NWWORLD_CLICK_FINACA_CELL));
    public static readonly EventId EVENT_NWWORLD_FARM_CANCEL_ALL_TOOLS = new(nameof(EVENT_NWWORLD_FARM_CANCEL_ALL_TOOLS));
    public static readonly EventId EVENT_NWWORLD_CLICK_FINACA_NULLCELL = new(nameof(EVENT_NWWORLD_CLICK_FINACA_NULLCELL));
    public static readonly EventId<bool> EVENT_NWWORLD_OPENORCLOSE_FARMUIPAGE = new(nameof(EVENT_NWWORLD_OPENORCLOSE_FARMUIPAGE));
    public static readonly EventId<int> EVENT_NWWORLD_CLOSE_FARMUIPAGE = new(nameof(EVENT_NWWORLD_CLOSE_FARMUIPAGE));
    public static readonly EventId EVENT_NWWORLD_FARM_CLEAR_ALL_DISCARD = new(nameof(EVENT_NWWORLD_FARM_CLEAR_ALL_DISCARD));
    public static readonly EventId EVENT_NWORLD_OPEN_FARM_AND_CAN_SEED = new(nameof(EVENT_NWORLD_OPEN_FARM_AND_CAN_SEED));
    public static readonly EventId<long> EVENT_NWORLD_FARM_WAR_RANK_LIST_ITEM_GO_CLICK = new(nameof(EVENT_NWORLD_FARM_WAR_RANK_LIST_ITEM_GO_CLICK));
    public static readonly EventId EVENT_NWORLD_MAINUI_PLAYXCLOSEANIM = new(nameof(EVENT_NWORLD_MAINUI_PLAYXCLOSEANIM));
    public static readonly EventId EVENT_NWORLD_UPDATE_RESDATALIST = new("");
    public static readonly EventId EVENT_NWORLD_UPDATE_CAMPBOSS = new(nameof(EVENT_NWORLD_UPDATE_CAMPBOSS));
    public static readonly EventId EVENT_NWORLD_REQUEST_CAMPBOSS_HURTLIST = new(nameof(EVENT_NWORLD_REQUEST_CAMPBOSS_HURTLIST));
    public static readonly EventId EVENT_NWORLD_UPDATE_CAMPBOSS_HURTLIST = new(nameof(EVENT_NWORLD_UPDATE_CAMPBOSS_HURTLIST));
    public static readonly EventId EVENT_NWORLD_UPDATE_FIGHTLOG = new(nameof(EVENT_NWORLD_UPDATE_FIGHTLOG));
    public static readonly EventId EVENT_NWORLD_UPDATE_TEAMHELPLIST = new(nameof(EVENT_NWORLD_UPDATE_TEAMHELPLIST));
    public static readonly EventId EVENT_NWORLD_UPDATE_MYTEAM = new(nameof(EVENT_NWORLD_UPDATE_MYTEAM));
    public static readonly EventId EVENT_NWORLD_UPDATE_AUTOENTERTEAM = new(nameof(EVENT_NWORLD_UPDATE_AUTOENTERTEAM));
    public static readonly EventId EVENT_NWORLD_UPDATE_TEAMBOSS_INFOVO = new(nameof(EVENT_NWORLD_UPDATE_TEAMBOSS_INFOVO));
    public static readonly EventId EVENT_NWORLD_UPDATE_TEAMBOSS_INVITE = new(nameof(EVENT_NWORLD_UPDATE_TEAMBOSS_INVITE));
    public static readonly EventId<long> EVENT_NWORLD_MOVELINE_ADDSPEED_BACK = new(nameof(EVENT_NWORLD_MOVELINE_ADDSPEED_BACK));
    public static readonly EventId<CampCheckLineInfoVo> EVENT_NWORLD_CHECK_LINE_INFO_BACK = new(nameof(EVENT_NWORLD_CHECK_LINE_INFO_BACK));
    public static readonly EventId<Box> EVENT_NWORLD_UPDATE_CAMPBOSS_HP = new(nameof(EVENT_NWORLD_UPDATE_CAMPBOSS_HP));
    public static readonly EventId EVENT_NWORLD_USE_BUFF_ITEM = new(nameof(EVENT_NWORLD_USE_BUFF_ITEM));
    public static readonly EventId EVENT_NWORLD_MINIMAP_UPDATE_ALLPOS = new(nameof(EVENT_NWORLD_MINIMAP_UPDATE_ALLPOS));
    public static readonly EventId EVENT_NWORLD_FARMWAR_FIGHTLOG = new(nameof(EVENT_NWORLD_FARMWAR_FIGHTLOG));
    public static readonly EventId EVENT_NWORLD_FARMWAR_MASS_ONLINEMEMBERLIST = new(nameof(EVENT_NWORLD_FARMWAR_MASS_ONLINEMEMBERLIST));
    public static readonly EventId EVENT_NWORLD_FARMWAR_MASS_UPDATETEAMINFO = new(nameof(EVENT_NWORLD_FARMWAR_MASS_UPDATETEAMINFO));
    public static readonly EventId EVENT_NWORLD_FARMWAR_MASS_INVITEINFO = new(nameof(EVENT_NWORLD_FARMWAR_MASS_INVITEINFO));
    public static readonly EventId EVENT_NWORLD_FARMWAR_MASS_DEFENSEINFO = new(nameof(EVENT_NWORLD_FARMWAR_MASS_DEFENSEINFO));
    public static readonly EventId<int, List<FarmWarRankDataVo>> EVENT_NWORLD_FARMWAR_UPDATE_RANKLISTINFO =
        new(nameof(EVENT_NWORLD_FARMWAR_UPDATE_RANKLISTINFO));
    public static readonly EventId EVENT_NWORLD_FARMWAR_UPDATE_RANK_REDPOINT = new(nameof(EVENT_NWORLD_FARMWAR_UPDATE_RANK_REDPOINT));
    public static readonly EventId EVENT_NWORLD_FARMWAR_UPDATE_FIGHTLOG_REDPOINT = new(nameof(EVENT_NWORLD_FARMWAR_UPDATE_FIGHTLOG_REDPOINT));
    public static readonly EventId EVENT_NWORLD_ROB_INFO_UPDATE = new("EVENT_NWORLD_ROB_SEARCH_INFOLIST");
    public static readonly EventId EVENT_NWORLD_ROB_BUF_FIGHT = new(nameof(EVENT_NWORLD_ROB_BUF_FIGHT));

    // City layout and loot
    public static readonly EventId<long> EVENT_LAKECITY_REFRESH = new(nameof(EVENT_LAKECITY_REFRESH));
    public static readonly EventId<LCCityBuildingVo> EVENT_LAKECITY_CLICK_BUILDING = new(nameof(EVENT_LAKECITY_CLICK_BUILDING));
    public static readonly EventId EVENT_LAKECITY_BUILDING_BAG_UPDATE = new(nameof(EVENT_LAKECITY_BUILDING_BAG_UPDATE));
    public static readonly EventId EVENT_LAKECITY_BUILDING_BAG_PLAY_ANIM_OUT = new(nameof(EVENT_LAKECITY_BUILDING_BAG_PLAY_ANIM_OUT));
    public static readonly EventId EVENT_LAKECITY_BUILDING_BAG_JUST_REFRESH = new(nameof(EVENT_LAKECITY_BUILDING_BAG_JUST_REFRESH));
    public static readonly EventId EVENT_LAKECITY_CELL_GRID_UPDATE = new(nameof(EVENT_LAKECITY_CELL_GRID_UPDATE));
    public static readonly EventId EVENT_LAKECITY_REPLACE_CITYBUILDING = new(nameof(EVENT_LAKECITY_REPLACE_CITYBUILDING));
    public static readonly EventId EVENT_LAKECITY_TRY_CLOSE_BUILDING_BAG_UI = new(nameof(EVENT_LAKECITY_TRY_CLOSE_BUILDING_BAG_UI));
    public static readonly EventId EVENT_LAKECITY_CHANGE_STAGE = new(nameof(EVENT_LAKECITY_CHANGE_STAGE));
    public static readonly EventId EVENT_LAKECITY_BEGIN_ABSORB = new(nameof(EVENT_LAKECITY_BEGIN_ABSORB));
    public static readonly EventId EVENT_LAKECITY_RETURN_MAINUI_FROMSEA = new(nameof(EVENT_LAKECITY_RETURN_MAINUI_FROMSEA));
    public static readonly EventId EVENT_LOOT_ALL_DONE = new(nameof(EVENT_LOOT_ALL_DONE));

    // Ladder
    public static readonly EventId EVENT_PVP_RANK_BASE_INFO_UPDATE = new(nameof(EVENT_PVP_RANK_BASE_INFO_UPDATE));
    public static readonly EventId EVENT_PVP_RANK_FORMATION_UPDATE = new(nameof(EVENT_PVP_RANK_FORMATION_UPDATE));
    public static readonly EventId EVENT_PVP_RANK_RANK_LIST_UPDATE = new(nameof(EVENT_PVP_RANK_RANK_LIST_UPDATE));
    public static readonly EventId EVENT_PVP_RANK_BATTLE_LOG_UPDATE = new(nameof(EVENT_PVP_RANK_BATTLE_LOG_UPDATE));
    public static readonly EventId EVENT_PVP_RANK_GET_GRADE_AWARD = new(nameof(EVENT_PVP_RANK_GET_GRADE_AWARD));
    public static readonly EventId EVENT_PVP_RANK_SHOW_FORMATIN_EDITOR = new(nameof(EVENT_PVP_RANK_SHOW_FORMATIN_EDITOR));
    public static readonly EventId EVENT_PVP_RANK_HIDE_FORMATIN_EDITOR = new(nameof(EVENT_PVP_RANK_HIDE_FORMATIN_EDITOR));
    public static readonly EventId EVENT_PVP_RANK_TIME_OPEN_UPDATE = new(nameof(EVENT_PVP_RANK_TIME_OPEN_UPDATE));
    public static readonly EventId EVENT_PVP_RANK_MT_PARAM_READY = new(nameof(EVENT_PVP_RANK_MT_PARAM_READY));
    public static readonly EventId EVENT_PVP_RANK_MATCH_ENTER_FAIL = new(nameof(EVENT_PVP_RANK_MATCH_ENTER_FAIL));

    // Trade port
    public static readonly EventId EVENT_TRADEPORT_REFRESH = new(nameof(EVENT_TRADEPORT_REFRESH));
    public static readonly EventId EVENT_TRADEPORT_GOUPDATA = new("EVENT_TRADEPORT_REFRESH");
    public static readonly EventId EVENT_TRADEPORT_QUICKUPDATA = new(nameof(EVENT_TRADEPORT_QUICKUPDATA));
    public static readonly EventId EVENT_TRADEPORT_GETREWARDUPDATA = new(nameof(EVENT_TRADEPORT_GETREWARDUPDATA));
    public static readonly EventId EVENT_TRADEPORT_UPDATA = new(nameof(EVENT_TRADEPORT_UPDATA));

    // Mounts
    public static readonly EventId EVENT_RIDE_UPDATE = new(nameof(EVENT_RIDE_UPDATE));
    public static readonly EventId EVENT_RIDE_LEVEL_UP = new(nameof(EVENT_RIDE_LEVEL_UP));
    public static readonly EventId EVENT_RIDE_REFIT = new(nameof(EVENT_RIDE_REFIT));
    public static readonly EventId EVENT_RIDE_CARPORT_UPDATE = new(nameof(EVENT_RIDE_CARPORT_UPDATE));
    public static readonly EventId EVENT_RIDE_RECYCLE = new(nameof(EVENT_RIDE_RECYCLE));
    public static readonly EventId EVENT_RIDE_DELETE = new(nameof(EVENT_RIDE_DELETE));
    public static readonly EventId EVENT_RIDE_RESET = new(nameof(EVENT_RIDE_RESET));
    public static readonly EventId EVENT_RIDE_ACTIVE = new(nameof(EVENT_RIDE_ACTIVE));
    public static readonly EventId EVENT_WAITER_EQUIP_RIDE = new(nameof(EVENT_WAITER_EQUIP_RIDE));
    public static readonly EventId EVENT_WAITER_UNEQUIP_RIDE = new(nameof(EVENT_WAITER_UNEQUIP_RIDE));

    // Gear, officials, manuals, college, climbing tower and prophet
    public static readonly EventId EVENT_EQUIP_CALLBACK = new("EVENT_EQUIP_EQUIP");
    public static readonly EventId EVENT_UNEQUIP_CALLBACK = new(nameof(EVENT_UNEQUIP_CALLBACK));
    public static readonly EventId<long, bool> EVENT_BAGEQUIP_LEVELUP = new(nameof(EVENT_BAGEQUIP_LEVELUP));
    public static readonly EventId<long, bool> EVENT_PERSONEQUIP_LEVELUP = new(nameof(EVENT_PERSONEQUIP_LEVELUP));
    public static readonly EventId EVENT_OFFICIAL_LEVELUP_CALLBACK = new(nameof(EVENT_OFFICIAL_LEVELUP_CALLBACK));
    public static readonly EventId EVENT_OFFICIAL_RESETPERSON_CALLBACK = new(nameof(EVENT_OFFICIAL_RESETPERSON_CALLBACK));
    public static readonly EventId EVENT_MANUAL_RESET_CALLBACK = new(nameof(EVENT_MANUAL_RESET_CALLBACK));
    public static readonly EventId EVENT_MANUAL_RESETOK_CALLBACK = new(nameof(EVENT_MANUAL_RESETOK_CALLBACK));
    public static readonly EventId EVENT_OFFICIAL_EQUIPMANUAL_CALLBACK = new(nameof(EVENT_OFFICIAL_EQUIPMANUAL_CALLBACK));
    public static readonly EventId EVENT_PERSON_EQUIPOFFICIAL_CALLBACK = new(nameof(EVENT_PERSON_EQUIPOFFICIAL_CALLBACK));
    public static readonly EventId<long> EVENT_MANUAL_MEGER_CALLBACK = new(nameof(EVENT_MANUAL_MEGER_CALLBACK));
    public static readonly EventId EVENT_COLLEGE_FIGHT_CALLBACK = new(nameof(EVENT_COLLEGE_FIGHT_CALLBACK));
    public static readonly EventId EVENT_COLLEGE_SWEEP_CALLBACK = new(nameof(EVENT_COLLEGE_SWEEP_CALLBACK));
    public static readonly EventId EVENT_COLLEGE_GETREWARD_CALLBACK = new(nameof(EVENT_COLLEGE_GETREWARD_CALLBACK));
    public static readonly EventId EVENT_COLLEGE_STARREWARD_CALLBACK = new(nameof(EVENT_COLLEGE_STARREWARD_CALLBACK));
    public static readonly EventId EVENT_CLIMBTOWER_FIGHT_CALLBACK = new(nameof(EVENT_CLIMBTOWER_FIGHT_CALLBACK));
    public static readonly EventId EVENT_CLIMBTOWER_SWEEP_CALLBACK = new(nameof(EVENT_CLIMBTOWER_SWEEP_CALLBACK));
    public static readonly EventId EVENT_CLIMBTOWER_GETREWARD_CALLBACK = new(nameof(EVENT_CLIMBTOWER_GETREWARD_CALLBACK));
    public static readonly EventId EVENT_PROPHET_SELECTCALLBACK = new(nameof(EVENT_PROPHET_SELECTCALLBACK));
    public static readonly EventId EVENT_PROPHET_CONVERTCALLBACK = new(nameof(EVENT_PROPHET_CONVERTCALLBACK));

    // Idle rewards, tower floors, mail, secretary and auctions
    public static readonly EventId EVENT_HANGUP_UPDATE_REWARD = new(nameof(EVENT_HANGUP_UPDATE_REWARD));
    public static readonly EventId EVENT_HANGUP_UPDATE_BOXREWARD = new(nameof(EVENT_HANGUP_UPDATE_BOXREWARD));
    public static readonly EventId EVENT_HANGUP_UPDATE_CHAPTERBOXREWARD = new(nameof(EVENT_HANGUP_UPDATE_CHAPTERBOXREWARD));
    public static readonly EventId EVENT_TOWER_UPDATE_FLOORDATA = new(nameof(EVENT_TOWER_UPDATE_FLOORDATA));
    public static readonly EventId EVENT_QUICKHANGUP_STATE = new(nameof(EVENT_QUICKHANGUP_STATE));
    public static readonly EventId EVENT_MAIL_UPDATE = new(nameof(EVENT_MAIL_UPDATE));
    public static readonly EventId EVENT_SECRETARY_INIT_DATA = new(nameof(EVENT_SECRETARY_INIT_DATA));
    public static readonly EventId EVENT_UPDATE_COLLECT_AUTHC = new(nameof(EVENT_UPDATE_COLLECT_AUTHC));
    public static readonly EventId EVENT_UPDATE_WATCH_REAWRD = new(nameof(EVENT_UPDATE_WATCH_REAWRD));
    public static readonly EventId Event_SELL_ZHUBO_SUCCESS = new(nameof(Event_SELL_ZHUBO_SUCCESS));
    public static readonly EventId EVENT_UPDATE_AUCTIONlIST = new(nameof(EVENT_UPDATE_AUCTIONlIST));
    public static readonly EventId EVENT_OFFER_SUCCESS = new(nameof(EVENT_OFFER_SUCCESS));
    public static readonly EventId EVENT_SEARCH_ZHUBO_SUCCESS = new(nameof(EVENT_SEARCH_ZHUBO_SUCCESS));
    public static readonly EventId EVENT_EQUIP_SECRET_UPDATE = new(nameof(EVENT_EQUIP_SECRET_UPDATE));
    public static readonly EventId EVENT_GETREWARD_TIME_UPDATE = new(nameof(EVENT_GETREWARD_TIME_UPDATE));
    public static readonly EventId EVENT_SECRETARY_CLOSE_GUIDE_UPDATE = new(nameof(EVENT_SECRETARY_CLOSE_GUIDE_UPDATE));
    public static readonly EventId<PointGoldType> EVENT_UPDATE_REWARDlIST = new(nameof(EVENT_UPDATE_REWARDlIST));
    public static readonly EventId EVENT_UPDATE_SEVENDAYSDATA = new(nameof(EVENT_UPDATE_SEVENDAYSDATA));

    // Activities
    public static readonly EventId EVENT_ACTIVITY_GETREWARD_SUCCESS = new(nameof(EVENT_ACTIVITY_GETREWARD_SUCCESS));
    public static readonly EventId<ActivityId> EVNET_UPDATE_ACTIVITY_INFO = new(nameof(EVNET_UPDATE_ACTIVITY_INFO));
    public static readonly EventId EVENT_UPDATE_DAYACTIVITY_INFO = new(nameof(EVENT_UPDATE_DAYACTIVITY_INFO));
    public static readonly EventId EVENT_UPDATE_NEW_LIMITACTIVITY = new(nameof(EVENT_UPDATE_NEW_LIMITACTIVITY));
    public static readonly EventId EVENT_UPDATE_DIAMONDISLAND = new(nameof(EVENT_UPDATE_DIAMONDISLAND));
    public static readonly EventId EVENT_LEVEL_UPDATE_ACTIVITY = new(nameof(EVENT_LEVEL_UPDATE_ACTIVITY));
    public static readonly EventId<ActivityId, List<ItemInfo>> EVENT_UPDATE_MARKETACTIVITY_REWARD = new(nameof(EVENT_UPDATE_MARKETACTIVITY_REWARD));
    public static readonly EventId EVENT_UPDATE_MARKETACTIVITY_REWARDAll = new(nameof(EVENT_UPDATE_MARKETACTIVITY_REWARDAll));
    public static readonly EventId EVENT_UPDATE_ACTIVITYRANKDATA = new(nameof(EVENT_UPDATE_ACTIVITYRANKDATA));
    public static readonly EventId EVENT_UPDATE_CLICKAREA_REDPOINT = new("EVENT_UPDATE_CLICKAREA_REDPOINTsss");
    public static readonly EventId EVENT_UPDATE_DROPDOWN_STATE = new(nameof(EVENT_UPDATE_DROPDOWN_STATE));
    public static readonly EventId EVENT_UPDATE_PRODUCTINFO = new(nameof(EVENT_UPDATE_PRODUCTINFO));
    public static readonly EventId EVENT_UPDATE_STOCK = new(nameof(EVENT_UPDATE_STOCK));
    public static readonly EventId EVENT_INJECT_SUCCESS = new(nameof(EVENT_INJECT_SUCCESS));

    // Dice board game
    public static readonly EventId EVENT_RICHMAN_UPDATE_INFO = new(nameof(EVENT_RICHMAN_UPDATE_INFO));
    public static readonly EventId EVENT_RICHMAN_DICE_BACK = new(nameof(EVENT_RICHMAN_DICE_BACK));
    public static readonly EventId EVENT_RICHMAN_EVENT_BACK = new(nameof(EVENT_RICHMAN_EVENT_BACK));
    public static readonly EventId EVENT_RICHMAN_EVENT_DEL = new(nameof(EVENT_RICHMAN_EVENT_DEL));
    public static readonly EventId EVENT_RICHMAN_EVENT_UPDATE = new(nameof(EVENT_RICHMAN_EVENT_UPDATE));
    public static readonly EventId EVENT_RICHMAN_WIPE_BACK = new(nameof(EVENT_RICHMAN_WIPE_BACK));
    public static readonly EventId<RichManEventDataVo> EVENT_RICHMAN_NOMOVE = new(nameof(EVENT_RICHMAN_NOMOVE));
    public static readonly EventId EVENT_RICHMAN_CARD_SHOWRESULT = new(nameof(EVENT_RICHMAN_CARD_SHOWRESULT));
    public static readonly EventId EVENT_RICHMAN_CLOSE = new(nameof(EVENT_RICHMAN_CLOSE));
    public static readonly EventId EVENT_RICHMAN_ONCLOSEUI_AUTODICE = new(nameof(EVENT_RICHMAN_ONCLOSEUI_AUTODICE));
    public static readonly EventId EVENT_RICHMAN_EVENT_UICLOSE = new(nameof(EVENT_RICHMAN_EVENT_UICLOSE));

    // City hall, jigsaw, mini-games, looks, building editing, secretary, VIP, chat and chips
    public static readonly EventId EVENT_CHANGE_WATCHCHAPTER = new(nameof(EVENT_CHANGE_WATCHCHAPTER));
    public static readonly EventId EVENT_SETWAITER_POS = new(nameof(EVENT_SETWAITER_POS));
    public static readonly EventId EVENT_CITYHALL_UPDATE_INFO = new(nameof(EVENT_CITYHALL_UPDATE_INFO));
    public static readonly EventId EVENT_TALENT_UPGRADE = new(nameof(EVENT_TALENT_UPGRADE));
    public static readonly EventId EVENT_PINTU_UPDATEIMG = new(nameof(EVENT_PINTU_UPDATEIMG));
    public static readonly EventId EVENT_PINTU_STARTDRAG = new(nameof(EVENT_PINTU_STARTDRAG));
    public static readonly EventId EVENT_PINTU_ONDRAG = new(nameof(EVENT_PINTU_ONDRAG));
    public static readonly EventId EVENT_PINTU_ENDDRAG = new(nameof(EVENT_PINTU_ENDDRAG));
    public static readonly EventId EVENT_CATCHPERSON_SUCCESS_START = new(nameof(EVENT_CATCHPERSON_SUCCESS_START));
    public static readonly EventId EVENT_CATCHPERSON_SUCCESS_END = new(nameof(EVENT_CATCHPERSON_SUCCESS_END));
    public static readonly EventId EVENT_CATCHPERSON_WRONG = new(nameof(EVENT_CATCHPERSON_WRONG));
    public static readonly EventId EVENT_TRAFFIC_SUCCESS = new(nameof(EVENT_TRAFFIC_SUCCESS));
    public static readonly EventId EVENT_TRAFFIC_WRONG = new(nameof(EVENT_TRAFFIC_WRONG));
    public static readonly EventId<E_FASHION> EVENT_CAHNGE_HEAD = new(nameof(EVENT_CAHNGE_HEAD));
    public static readonly EventId<E_FASHION, int> EVENT_WATCH_FASHION = new(nameof(EVENT_WATCH_FASHION));
    public static readonly EventId<int> EVENT_WATCH_HEADFRAME = new(nameof(EVENT_WATCH_HEADFRAME));
    public static readonly EventId<E_FASHION> EVENT_JIHUO_FASHION = new(nameof(EVENT_JIHUO_FASHION));
    public static readonly EventId<bool> EVENT_DELAY_REFRESH_PROPERTY = new(nameof(EVENT_DELAY_REFRESH_PROPERTY));
    public static readonly EventId<bool> EVENT_SHOW_BUILD_EDITOR = new(nameof(EVENT_SHOW_BUILD_EDITOR));
    public static readonly EventId<int, int> EVENT_OPEN_BUILDING_PLATE = new(nameof(EVENT_OPEN_BUILDING_PLATE));
    public static readonly EventId EVENT_CANCEL_CURSOR = new(nameof(EVENT_CANCEL_CURSOR));
    public static readonly EventId<bool, BuildType> EVENT_CLOSE_BUILDINGFUNCPAGE = new(nameof(EVENT_CLOSE_BUILDINGFUNCPAGE));
    public static readonly EventId EVENT_OPEN_BUILDINGFUNCPAGE = new(nameof(EVENT_OPEN_BUILDINGFUNCPAGE));
    public static readonly EventId EVENT_CLICK_CALLBACK_BUILDING = new(nameof(EVENT_CLICK_CALLBACK_BUILDING));
    public static readonly EventId EVENT_ACTIVESECRETRAY_CALLBACK = new(nameof(EVENT_ACTIVESECRETRAY_CALLBACK));
    public static readonly EventId EVENT_GIVEING_CALLBACK = new(nameof(EVENT_GIVEING_CALLBACK));
    public static readonly EventId EVENT_INTERACTION_CALLBACK = new(nameof(EVENT_INTERACTION_CALLBACK));
    public static readonly EventId EVENT_SETMYSECRETARY_CALLBACK = new(nameof(EVENT_SETMYSECRETARY_CALLBACK));
    public static readonly EventId EVENT_SECRETARY_CHOOSE = new(nameof(EVENT_SECRETARY_CHOOSE));
    public static readonly EventId EVENT_ADVANCEDLEVELUP = new(nameof(EVENT_ADVANCEDLEVELUP));
    public static readonly EventId EVENT_ADVERTISLEVEL_CALLBACK = new(nameof(EVENT_ADVERTISLEVEL_CALLBACK));
    public static readonly EventId EVENT_NEW_UPDATE_VIPINFO = new(nameof(EVENT_NEW_UPDATE_VIPINFO));
    public static readonly EventId<int> EVENT_CHAT_CHANGE_TAG = new(nameof(EVENT_CHAT_CHANGE_TAG));
    public static readonly EventId EVENT_UPDATE_PRICHAT_REDPOINT = new(nameof(EVENT_UPDATE_PRICHAT_REDPOINT));
    public static readonly EventId EVENT_WATCH_PRICHAT_INFO = new(nameof(EVENT_WATCH_PRICHAT_INFO));
    public static readonly EventId EVENT_UPDATE_CHIP_PUT = new(nameof(EVENT_UPDATE_CHIP_PUT));
    public static readonly EventId<PuzzleTradeInfoVo> EVENT_UPDATE_CHIP_PUZZLE_DATA = new(nameof(EVENT_UPDATE_CHIP_PUZZLE_DATA));
    public static readonly EventId EVENT_UPDATE_BUSUINESS_MONEY = new(nameof(EVENT_UPDATE_BUSUINESS_MONEY));
    public static readonly EventId EVENT_CHANGE_WATCH_DECBUILGING_SHOW = new(nameof(EVENT_CHANGE_WATCH_DECBUILGING_SHOW));
    public static readonly EventId<bool> Event_REBUILD_END_DRAG = new(nameof(Event_REBUILD_END_DRAG));

    // Roguelike dungeon and sea rover
    public static readonly EventId<bool> EVENT_RLM_UPDATE_ALLDATA = new(nameof(EVENT_RLM_UPDATE_ALLDATA));
    public static readonly EventId<int, bool> EVENT_RLM_LOCK_NEXT_PLOT = new(nameof(EVENT_RLM_LOCK_NEXT_PLOT));
    public static readonly EventId<int> EVENT_RLM_GOTO_NEXT_PLOT = new(nameof(EVENT_RLM_GOTO_NEXT_PLOT));
    public static readonly EventId<DungeonPlotVo, bool> EVENT_RLM_UPDATE_PLOT = new(nameof(EVENT_RLM_UPDATE_PLOT));
    public static readonly EventId<int> EVENT_RLM_CHOOSE_TALENT = new(nameof(EVENT_RLM_CHOOSE_TALENT));
    public static readonly EventId EVENT_SEAROVER_INFO_UPDATE = new(nameof(EVENT_SEAROVER_INFO_UPDATE));
    public static readonly EventId EVENT_SEAROVER_GRADE_INFO_UPDATE = new(nameof(EVENT_SEAROVER_GRADE_INFO_UPDATE));
    public static readonly EventId EVENT_SEAROVER_SHIP_INFO_UPDATE = new(nameof(EVENT_SEAROVER_SHIP_INFO_UPDATE));
    public static readonly EventId EVENT_SEAROVER_MILEPOST_UPDATE = new(nameof(EVENT_SEAROVER_MILEPOST_UPDATE));
    public static readonly EventId EVENT_SEAROVER_RANKLIST = new(nameof(EVENT_SEAROVER_RANKLIST));

    // Badges, divination, rewards, city experience, visits and names
    public static readonly EventId EVENT_ACH_GET_BADGE_ANIM_COMPLETE = new(nameof(EVENT_ACH_GET_BADGE_ANIM_COMPLETE));
    public static readonly EventId<int> EVENT_GET_LEVEL_BADGE = new(nameof(EVENT_GET_LEVEL_BADGE));
    public static readonly EventId EVENT_ZHANBU_SELECTPERSON = new(nameof(EVENT_ZHANBU_SELECTPERSON));
    public static readonly EventId<List<ItemInfo>> EVENT_ZHANBU_FRESHDATA = new(nameof(EVENT_ZHANBU_FRESHDATA));
    public static readonly EventId EVENT_CLOSE_COMMON_REWARDUI = new("EVENT_CLOSE_HANGUPREWARDUI");
    public static readonly EventId<List<ZhanBuRecVo>> EVENT_UPDATE_ZHANBU_REC = new(nameof(EVENT_UPDATE_ZHANBU_REC));
    public static readonly EventId EVENT_OPEN_NEW_LIMITGIFT2 = new(nameof(EVENT_OPEN_NEW_LIMITGIFT2));
    public static readonly EventId<LCCityBuildingVo> EVENT_RESET_BUILING = new(nameof(EVENT_RESET_BUILING));
    public static readonly EventId EVENT_CITY_EXP_GET_COMPLETE = new(nameof(EVENT_CITY_EXP_GET_COMPLETE));
    public static readonly EventId EVENT_REQUEST_CLOSE_CITYTOTALSHOE_PAGE = new(nameof(EVENT_REQUEST_CLOSE_CITYTOTALSHOE_PAGE));
    public static readonly EventId EVENT_UPDATE_VISIT_NEWDATA = new(nameof(EVENT_UPDATE_VISIT_NEWDATA));
    public static readonly EventId EVENT_CHANGE_USER_NAME = new(nameof(EVENT_CHANGE_USER_NAME));
    public static readonly EventId EVENT_PLAYER_ONLINE_DATA = new(nameof(EVENT_PLAYER_ONLINE_DATA));

    // Kills city, life tree, bosses, municipal hall and the rest
    public static readonly EventId EVENT_KILLSCITY_SINGLE_SUPPORT_UPDATE = new(nameof(EVENT_KILLSCITY_SINGLE_SUPPORT_UPDATE));
    public static readonly EventId EVENT_KILLSCITY_SINGLE_DATE_UPDATE = new(nameof(EVENT_KILLSCITY_SINGLE_DATE_UPDATE));
    public static readonly EventId EVENT_KILLSCITY_MULTIPLE_SUPPORT_UPDATE = new(nameof(EVENT_KILLSCITY_MULTIPLE_SUPPORT_UPDATE));
    public static readonly EventId EVENT_KILLSCITY_MULTIPLE_DATE_UPDATE = new(nameof(EVENT_KILLSCITY_MULTIPLE_DATE_UPDATE));
    public static readonly EventId EVENT_KILLSCITY_MULTIPLE_REWARD_UPDATE = new(nameof(EVENT_KILLSCITY_MULTIPLE_REWARD_UPDATE));
    public static readonly EventId EVENT_KILLSCITY_MULTIPLE_FRIENDSUPPORT_UPDATE = new(nameof(EVENT_KILLSCITY_MULTIPLE_FRIENDSUPPORT_UPDATE));
    public static readonly EventId<int> EVENT_KILLSCITY_MULTIPLE_ITEM_CLICK = new(nameof(EVENT_KILLSCITY_MULTIPLE_ITEM_CLICK));
    public static readonly EventId<int> EVENT_KILLSCITY_CHOOSE_TALENT = new("EVENT_KILLSCITY_SELECT_TALENT");
    public static readonly EventId EVENT_LIFETREE_UPDATE_DATA = new(nameof(EVENT_LIFETREE_UPDATE_DATA));
    public static readonly EventId EVENT_GETCHAOGANJIEJING = new(nameof(EVENT_GETCHAOGANJIEJING));
    public static readonly EventId EVENT_MINGRENGUANGHUAN_UPDATE_DATA = new(nameof(EVENT_MINGRENGUANGHUAN_UPDATE_DATA));
    public static readonly EventId EVENT_WORLDBOSS_INFO_UPDATE = new(nameof(EVENT_WORLDBOSS_INFO_UPDATE));
    public static readonly EventId EVENT_WORLDBOSS_REWARD_UPDATE = new(nameof(EVENT_WORLDBOSS_REWARD_UPDATE));
    public static readonly EventId EVENT_PERSONALBOSS_STAGE_UPDATE = new(nameof(EVENT_PERSONALBOSS_STAGE_UPDATE));
    public static readonly EventId EVENT_PERSONALBOSS_CHALLENGETIMES_UPDATE = new(nameof(EVENT_PERSONALBOSS_CHALLENGETIMES_UPDATE));
    public static readonly EventId<int> EVENT_PERSONALBOSS_ITEM_CLICK = new(nameof(EVENT_PERSONALBOSS_ITEM_CLICK));
    public static readonly EventId EVENT_NUNICIPALHALL_MAIN_LEVELUP_CALLBACK = new(nameof(EVENT_NUNICIPALHALL_MAIN_LEVELUP_CALLBACK));
    public static readonly EventId<int, int> EVENT_NUNICIPALHALL_SYSTEMITEM_LEVEL_CALLBACK =
        new(nameof(EVENT_NUNICIPALHALL_SYSTEMITEM_LEVEL_CALLBACK));
    public static readonly EventId EVENT_NUNICIPALHALL_STAYIN_CALLBACK = new(nameof(EVENT_NUNICIPALHALL_STAYIN_CALLBACK));
    public static readonly EventId EVENT_NUNICIPALHALL_PERCENT_CALLBACK = new(nameof(EVENT_NUNICIPALHALL_PERCENT_CALLBACK));
    public static readonly EventId EVENT_PLAYROLEDONE_VIDEO = new(nameof(EVENT_PLAYROLEDONE_VIDEO));
    public static readonly EventId<WaitanType> EVENT_WAITAN_BUILDING_ONCLICK = new(nameof(EVENT_WAITAN_BUILDING_ONCLICK));
}
