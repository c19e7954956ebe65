namespace Yunfan.Game;

/// <summary>
/// The ids of all events, grouped by feature. The comment behind an id is its argument list; an id without one carries no
/// arguments. A trigger with any other list reaches nobody. Tutorial and story content name events by these texts, so the texts stay.
/// </summary>
public static class EventName
{
    // Catch-all
    public const string EVENT_EVENT_TRIGGER = nameof(EVENT_EVENT_TRIGGER);  // string

    // Connection, login, account, servers and loading
    public const string EVENT_PROTO_RECONNECT_RESULT = nameof(EVENT_PROTO_RECONNECT_RESULT);  // sm_reconnection_game
    public const string EVENT_CREATE_CONNECT_SUCC = nameof(EVENT_CREATE_CONNECT_SUCC);
    public const string EVENT_VIRIFY_LOGIN_SUCC = nameof(EVENT_VIRIFY_LOGIN_SUCC);
    public const string EVENT_VIRIFY_AUTH_SUCC = nameof(EVENT_VIRIFY_AUTH_SUCC);  // int, string
    public const string EVENT_CHANGE_ACCOUNT = nameof(EVENT_CHANGE_ACCOUNT);
    public const string EVENT_ENTER_GAME_SUCC = nameof(EVENT_ENTER_GAME_SUCC);
    public const string EVENT_LOGIN_NEW_UI_CHANGE_ACC_NAME = nameof(EVENT_LOGIN_NEW_UI_CHANGE_ACC_NAME);  // string
    public const string EVENT_REQUEST_PERMISSION_SUCCEED = nameof(EVENT_REQUEST_PERMISSION_SUCCEED);
    public const string EVENT_PLAYER_ONLINE_FINISH = nameof(EVENT_PLAYER_ONLINE_FINISH);
    public const string EVENT_GAME_STAGE_RESET = nameof(EVENT_GAME_STAGE_RESET);
    public const string EVENT_RELOAD_CONFIG = nameof(EVENT_RELOAD_CONFIG);
    public const string EVENT_OPEN_CREATE_NAME_UI = nameof(EVENT_OPEN_CREATE_NAME_UI);
    public const string EVENT_LOGIN_LOAD_HOME_SCENE = nameof(EVENT_LOGIN_LOAD_HOME_SCENE);
    public const string EVENT_GM_DEBUG_UPDATE = nameof(EVENT_GM_DEBUG_UPDATE);
    public const string EVENT_GM_ARG_DEBUG_VAL_UPDATE = nameof(EVENT_GM_ARG_DEBUG_VAL_UPDATE);  // string, string, object
    public const string EVENT_CHANGE_SERVER = nameof(EVENT_CHANGE_SERVER);  // UrlVo
    public const string EVENT_UPDATE_SERVER_LIST = nameof(EVENT_UPDATE_SERVER_LIST);
    public const string EVENT_REFRESH_SELECT_SERVER = nameof(EVENT_REFRESH_SELECT_SERVER);
    public const string EVENT_GET_FREE_NAME = nameof(EVENT_GET_FREE_NAME);  // string
    public const string EVENT_USER_CREATE = nameof(EVENT_USER_CREATE);  // int
    public const string EVENT_LOGIN_GAME_STATE_CHANGE = nameof(EVENT_LOGIN_GAME_STATE_CHANGE);
    public const string EVENT_LOADING_FINISHED = nameof(EVENT_LOADING_FINISHED);
    public const string EVENT_MAP_LOADING_PROGRESS_UPDATE = nameof(EVENT_MAP_LOADING_PROGRESS_UPDATE);  // float
    public const string EVENT_ADJUST_SDK_LOGIN_SUCCEED = nameof(EVENT_ADJUST_SDK_LOGIN_SUCCEED);  // string
    public const string EVENT_ADJUST_SDK_LOGIN_FAIL = nameof(EVENT_ADJUST_SDK_LOGIN_FAIL);  // string
    public const string EVENT_ADJUST_SDK_PHONE_GET_CODE_DONE = nameof(EVENT_ADJUST_SDK_PHONE_GET_CODE_DONE);  // string
    public const string EVENT_ENTITY_DEINIT = nameof(EVENT_ENTITY_DEINIT);
    public const string EVENT_CHECK_FOODBASE_ALLPICKUP = nameof(EVENT_CHECK_FOODBASE_ALLPICKUP);
    public const string EVENT_CREATE_ROLE_QUICK_SET_NAME = nameof(EVENT_CREATE_ROLE_QUICK_SET_NAME);

    // World map and world battle
    public const string EVENT_WORLD_MAP_DATA = nameof(EVENT_WORLD_MAP_DATA);
    public const string EVENT_WORLD_MAP_OIL_DATA = nameof(EVENT_WORLD_MAP_OIL_DATA);
    public const string EVENT_WORLD_BATTLE_PRE_FIGHT = nameof(EVENT_WORLD_BATTLE_PRE_FIGHT);
    public const string EVENT_WORLD_BATTLE_BUY_POWER = nameof(EVENT_WORLD_BATTLE_BUY_POWER);
    public const string EVENT_WORLD_BATTLE_LEAVE = nameof(EVENT_WORLD_BATTLE_LEAVE);
    public const string EVENT_WORLD_BATTLE_BOSS = nameof(EVENT_WORLD_BATTLE_BOSS);
    public const string EVENT_WORLD_BATTLE_FIGHT_RESULT = nameof(EVENT_WORLD_BATTLE_FIGHT_RESULT);
    public const string EVENT_WORLD_BATTLE_SEEK_CITY = nameof(EVENT_WORLD_BATTLE_SEEK_CITY);

    // Stages, settings, names, conditions, NPCs and talents
    public const string EVENT_CHANGE_STAGE_PRE = nameof(EVENT_CHANGE_STAGE_PRE);  // EGameState, EGameState
    public const string EVENT_CHANGE_STAGED = nameof(EVENT_CHANGE_STAGED);  // EGameState, EGameState
    public const string EVENT_SETTING_UPDATE = nameof(EVENT_SETTING_UPDATE);  // long
    public const string EVENT_ON_TRIGGER = nameof(EVENT_ON_TRIGGER);
    public const string EVENT_GET_RANDOM_NAME = nameof(EVENT_GET_RANDOM_NAME);
    public const string EVENT_CHANGE_NAME = nameof(EVENT_CHANGE_NAME);
    public const string EVENT_CONDITION_CHANGE = nameof(EVENT_CONDITION_CHANGE);
    public const string EVENT_ENTER_PLAYER_NPC = nameof(EVENT_ENTER_PLAYER_NPC);
    public const string EVENT_PICKUP_TALENT_TIP = nameof(EVENT_PICKUP_TALENT_TIP);
    public const string EVENT_ON_EQUIP_TALENT_UPDATE = nameof(EVENT_ON_EQUIP_TALENT_UPDATE);
    public const string EVENT_ON_EQUIP_MEMENTO_UPDATE = nameof(EVENT_ON_EQUIP_MEMENTO_UPDATE);
    public const string EVENT_ON_GET_LIMIT_TALENT = nameof(EVENT_ON_GET_LIMIT_TALENT);
    public const string EVENT_ON_USE_LIMIT_TALENT = nameof(EVENT_ON_USE_LIMIT_TALENT);
    public const string EVENT_ON_NPC_EVENT_TRIGGER = nameof(EVENT_ON_NPC_EVENT_TRIGGER);
    public const string EVENT_ON_NPC_EVENT_CHOOSE_BACK = nameof(EVENT_ON_NPC_EVENT_CHOOSE_BACK);
    public const string EVENT_RECEIVE_ENTER_GAMING = nameof(EVENT_RECEIVE_ENTER_GAMING);
    public const string EVENT_SETTLE_ACCOUNTS = nameof(EVENT_SETTLE_ACCOUNTS);
    public const string EVENT_FURIES_SKILL_ITEM_DOWN = nameof(EVENT_FURIES_SKILL_ITEM_DOWN);

    // Tutorial and story
    public const string EVENT_GUIDE_NEXT = nameof(EVENT_GUIDE_NEXT);  // GuideTipVo
    public const string EVENT_GUIDE_STOP = nameof(EVENT_GUIDE_STOP);
    public const string EVENT_GUIDE_CUTOF_ENABLE = nameof(EVENT_GUIDE_CUTOF_ENABLE);  // int
    public const string EVENT_GUIDE_MySecretary_STATE = nameof(EVENT_GUIDE_MySecretary_STATE);  // bool
    public const string EVENT_GUIDE_CLOSE_BLINK_MIDDLE_FRAME_POP = nameof(EVENT_GUIDE_CLOSE_BLINK_MIDDLE_FRAME_POP);
    public const string EVENT_GUIDE_BLOCK_ALL_UI = nameof(EVENT_GUIDE_BLOCK_ALL_UI);  // bool, float
    public const string EVENT_SEA_WAITING_VS_MONEY_EVENT = nameof(EVENT_SEA_WAITING_VS_MONEY_EVENT);
    public const string EVNET_BUTTON_CLICK = nameof(EVNET_BUTTON_CLICK);
    public const string EVENT_GUIDE_FIRST_URPERSON = nameof(EVENT_GUIDE_FIRST_URPERSON);
    public const string EVENT_GUIDE_FIRST_REBIRTH_LEVEL30PERSON = nameof(EVENT_GUIDE_FIRST_REBIRTH_LEVEL30PERSON);
    public const string EVENT_GUIDE_FIRST_BUILD_LIFETREE = nameof(EVENT_GUIDE_FIRST_BUILD_LIFETREE);
    public const string EVENT_GUIDE_FIRST_LIFETREE_POSLING = nameof(EVENT_GUIDE_FIRST_LIFETREE_POSLING);
    public const string EVENT_GUIDE_FIRST_PERSON_EQUIP = nameof(EVENT_GUIDE_FIRST_PERSON_EQUIP);
    public const string EVENT_GUIDE_FIRST_BUILD_206 = nameof(EVENT_GUIDE_FIRST_BUILD_206);
    public const string EVENT_GUIDE_FIRST_CREATECAR = nameof(EVENT_GUIDE_FIRST_CREATECAR);
    public const string EVENT_GUIDE_FIRST_EQUIPCAR = nameof(EVENT_GUIDE_FIRST_EQUIPCAR);
    public const string EVENT_GUIDE_FIRST_PVPAREAN = nameof(EVENT_GUIDE_FIRST_PVPAREAN);
    public const string EVENT_GUIDE_FIRST_TASKACHIEVE = nameof(EVENT_GUIDE_FIRST_TASKACHIEVE);
    public const string EVENT_GUIDE_FIRST_ONLINEREWARD = nameof(EVENT_GUIDE_FIRST_ONLINEREWARD);
    public const string EVENT_GUIDE_FIRST_REVENUE = nameof(EVENT_GUIDE_FIRST_REVENUE);
    public const string EVENT_GUIDE_FIRST_BUILD_203 = nameof(EVENT_GUIDE_FIRST_BUILD_203);
    public const string EVENT_GUIDE_FIRST_PERSON_RECYCLING = nameof(EVENT_GUIDE_FIRST_PERSON_RECYCLING);
    public const string EVENT_GUIDE_FIRST_CITYSTUDY = nameof(EVENT_GUIDE_FIRST_CITYSTUDY);
    public const string EVENT_GUIDE_FIRST_KILLSCITY = nameof(EVENT_GUIDE_FIRST_KILLSCITY);
    public const string EVENT_GUIDE_FIRST_WORLDBOSS = nameof(EVENT_GUIDE_FIRST_WORLDBOSS);
    public const string EVENT_GUIDE_FIRST_PERSONALBOSS = nameof(EVENT_GUIDE_FIRST_PERSONALBOSS);
    public const string EVENT_GUIDE_FIRST_HOTLELEVELUP3 = nameof(EVENT_GUIDE_FIRST_HOTLELEVELUP3);
    public const string EVENT_SEA_BREAKE_VS_MONEY_DONE = nameof(EVENT_SEA_BREAKE_VS_MONEY_DONE);
    public const string EVENT_GUIDESTORY_BOSS_IN_COMING = nameof(EVENT_GUIDESTORY_BOSS_IN_COMING);
    public const string EVENT_GUIDESTORY_CUR_3D_HIGH_LIGHT = nameof(EVENT_GUIDESTORY_CUR_3D_HIGH_LIGHT);
    public const string EVENT_GUIDESTORY_REMOVE_ENGINE_LIMIT = nameof(EVENT_GUIDESTORY_REMOVE_ENGINE_LIMIT);
    public const string EVENT_GUIDESTORY_SHOW_UIJOY = nameof(EVENT_GUIDESTORY_SHOW_UIJOY);
    public const string EVENT_GUIDESTORY_VIDEO = nameof(EVENT_GUIDESTORY_VIDEO);
    public const string EVENT_GUIDESTORY_FIRSTCHARGE = nameof(EVENT_GUIDESTORY_FIRSTCHARGE);
    public const string EVENT_GUIDESTORY_FIRSTCHARGE_FLY = nameof(EVENT_GUIDESTORY_FIRSTCHARGE_FLY);
    public const string EVENT_SHOW_LIST = nameof(EVENT_SHOW_LIST);
    public const string EVENT_STORY_SHOW = nameof(EVENT_STORY_SHOW);  // int
    public const string EVENT_STORY_CLOSE = nameof(EVENT_STORY_CLOSE);  // int

    // Scenes, player and bosses
    public const string EVENT_ENTER_SCENCE = nameof(EVENT_ENTER_SCENCE);  // int
    public const string EVENT_RECEIVE_CHOOSE_TALENT = nameof(EVENT_RECEIVE_CHOOSE_TALENT);
    public const string EVENT_RECEIVE_CHANGE_PROFESSION = nameof(EVENT_RECEIVE_CHANGE_PROFESSION);
    public const string EVENT_USER_MOVE = nameof(EVENT_USER_MOVE);
    public const string EVENT_TOKEN_CHANGE = nameof(EVENT_TOKEN_CHANGE);
    public const string EVENT_EXP_CHANGE = nameof(EVENT_EXP_CHANGE);
    public const string EVENT_CHANGE_BOSS_HP = nameof(EVENT_CHANGE_BOSS_HP);
    public const string EVENT_SHOW_BOSS_HP = nameof(EVENT_SHOW_BOSS_HP);
    public const string EVENT_HERO_DANGEROUS = nameof(EVENT_HERO_DANGEROUS);

    // Bag, items and equipment
    public const string EVENT_CHARACTER_BAG = nameof(EVENT_CHARACTER_BAG);  // bool
    public const string EVENT_BAG_ITEM_UPDATE = nameof(EVENT_BAG_ITEM_UPDATE);  // HashSet<int>
    public const string EVENT_USE_MINUTEORHOUR_CARD = nameof(EVENT_USE_MINUTEORHOUR_CARD);
    public const string EVENT_ITEM_USE = nameof(EVENT_ITEM_USE);  // bool
    public const string EVENT_ITEM_SIFT = nameof(EVENT_ITEM_SIFT);
    public const string EVENT_ITEM_BOXPREVIEW = nameof(EVENT_ITEM_BOXPREVIEW);  // List<ItemInfo>
    public const string EVENT_ITEM_SELLANDRESOLVE = nameof(EVENT_ITEM_SELLANDRESOLVE);
    public const string EVENT_ITEM_ITEMRESOLVE = nameof(EVENT_ITEM_ITEMRESOLVE);
    public const string EVENT_REPUTATION_AWARD = nameof(EVENT_REPUTATION_AWARD);
    public const string EVENT_EQUIP_OBJECT_DATA_CHANGE = nameof(EVENT_EQUIP_OBJECT_DATA_CHANGE);
    public const string EVENT_HERO_ACTIVATE = nameof(EVENT_HERO_ACTIVATE);
    public const string EVENT_CITYSIZE_PROMOTE = nameof(EVENT_CITYSIZE_PROMOTE);
    public const string EVENT_WATCH_CITYSIZE_CHANGE = nameof(EVENT_WATCH_CITYSIZE_CHANGE);
    public const string EVENT_MAINUI_SWITCH_WORLD = nameof(EVENT_MAINUI_SWITCH_WORLD);  // bool
    public const string EVENT_CITY_LEVEL_CHANGE = nameof(EVENT_CITY_LEVEL_CHANGE);  // int, int
    public const string EVENT_HERO_UP_SKILL_LEVEL = nameof(EVENT_HERO_UP_SKILL_LEVEL);
    public const string EVENT_HERO_INIT = nameof(EVENT_HERO_INIT);
    public const string EVENT_ITEM_LOCK = nameof(EVENT_ITEM_LOCK);
    public const string EVENT_EQUIP_UP_STAR = nameof(EVENT_EQUIP_UP_STAR);
    public const string EVENT_EQUIP_POS_UP_LEVEL = nameof(EVENT_EQUIP_POS_UP_LEVEL);  // TableItemSubTypeEnum
    public const string EVENT_EQUIP_POS_QUICK_UP_LEVEL = nameof(EVENT_EQUIP_POS_QUICK_UP_LEVEL);
    public const string EVENT_EQUIP_STONE_IN = nameof(EVENT_EQUIP_STONE_IN);
    public const string EVENT_EQUIP_STONE_UP_LEVEL = nameof(EVENT_EQUIP_STONE_UP_LEVEL);
    public const string EVENT_EQUIP_STONE_OUT = nameof(EVENT_EQUIP_STONE_OUT);
    public const string EVENT_EQUIP_COMBIN = nameof(EVENT_EQUIP_COMBIN);

    // Money and player data
    public const string EVENT_MONEY_UPDATE = nameof(EVENT_MONEY_UPDATE);  // MoneyInfoVo
    public const string EVENT_MONEY_UPDATE_DELAY_COUNT = nameof(EVENT_MONEY_UPDATE_DELAY_COUNT);  // MONEY_TYPE, int
    public const string EVENT_MONEY_UPDATE_DELAY_END = nameof(EVENT_MONEY_UPDATE_DELAY_END);  // MONEY_TYPE
    public const string EVENT_MONEY_UPDATE_EXECUTE = nameof(EVENT_MONEY_UPDATE_EXECUTE);
    public const string EVENT_USERDATA_POWER = nameof(EVENT_USERDATA_POWER);
    public const string EVENT_USERDATA_EXP = nameof(EVENT_USERDATA_EXP);
    public const string EVENT_USERDATA_LV = nameof(EVENT_USERDATA_LV);  // int, int
    public const string EVENT_USERDATA_FIGHTDATA = nameof(EVENT_USERDATA_FIGHTDATA);
    public const string EVENT_USERDATA_VIP = nameof(EVENT_USERDATA_VIP);
    public const string EVENT_USERDATA_COMBATPOWER = nameof(EVENT_USERDATA_COMBATPOWER);
    public const string EVENT_USERDATA_HANGUPPOWER = nameof(EVENT_USERDATA_HANGUPPOWER);
    public const string EVENT_MONEYFLY = nameof(EVENT_MONEYFLY);  // FlyMoneyInfo
    public const string EVENT_MONEYADD = nameof(EVENT_MONEYADD);  // FlyMoneyInfo
    public const string EVENT_ROUND_MONSTERS_DIE = nameof(EVENT_ROUND_MONSTERS_DIE);
    public const string EVENT_MAINUI_CARNIVAL_INT = nameof(EVENT_MAINUI_CARNIVAL_INT);  // bool

    // Dungeon, red points and stage selection
    public const string EVENT_DUNGEON_NEXT = nameof(EVENT_DUNGEON_NEXT);
    public const string EVENT_DUNGSON_OPEN_DOOR = nameof(EVENT_DUNGSON_OPEN_DOOR);
    public const string EVENT_ENTER_DUNGSON = nameof(EVENT_ENTER_DUNGSON);
    public const string EVENT_SHOW_MONSTER = nameof(EVENT_SHOW_MONSTER);
    public const string EVENT_ENTER_ROOM_STAGE_DOOR = nameof(EVENT_ENTER_ROOM_STAGE_DOOR);
    public const string EVENT_ENTER_DROP_BOX = nameof(EVENT_ENTER_DROP_BOX);
    public const string EVENT_RED_POINT_UPDATE = nameof(EVENT_RED_POINT_UPDATE);  // E_SystemID
    public const string EVENT_STAGE_SELECT_UI_ACTIVE = nameof(EVENT_STAGE_SELECT_UI_ACTIVE);
    public const string EVENT_UPDATE_STAGE = nameof(EVENT_UPDATE_STAGE);

    // Pages
    public const string EVENT_UIPAGE_FOCUS_CHANGE = nameof(EVENT_UIPAGE_FOCUS_CHANGE);
    public const string EVENT_UIPAGE_OPENUI = nameof(EVENT_UIPAGE_OPENUI);  // string
    public const string EVENT_UIPAGE_CLOSEUI = nameof(EVENT_UIPAGE_CLOSEUI);  // string
    public const string EVENT_UIPAGE_CLOSEUI_DONE = nameof(EVENT_UIPAGE_CLOSEUI_DONE);  // string
    public const string EVENT_CLOSE_BATTLEFAILUI = nameof(EVENT_CLOSE_BATTLEFAILUI);
    public const string EVENT_DISABLE_MAINUI_CHECK = nameof(EVENT_DISABLE_MAINUI_CHECK);  // float
    public const string EVENT_BATTLE_BOSS_WARNING_UI_CLOSE = nameof(EVENT_BATTLE_BOSS_WARNING_UI_CLOSE);

    // Chat and friends
    public const string EVENT_CHATINFO_UPDATE = nameof(EVENT_CHATINFO_UPDATE);  // ChatInfoVo
    public const string EVENT_FRIEND_GET_HERAT = nameof(EVENT_FRIEND_GET_HERAT);
    public const string EVENT_AGREE_FRIEND_USER = nameof(EVENT_AGREE_FRIEND_USER);
    public const string EVENT_NOT_AGREE_FRIEND_USER = nameof(EVENT_NOT_AGREE_FRIEND_USER);
    public const string EVENT_FRIEND_GIVE_HEART = nameof(EVENT_FRIEND_GIVE_HEART);
    public const string EVENT_FRIEND_AHREE_LIST = nameof(EVENT_FRIEND_AHREE_LIST);
    public const string EVENT_FRIEND_INVITE_LIST = nameof(EVENT_FRIEND_INVITE_LIST);
    public const string EVENT_FRIEND_INFO = nameof(EVENT_FRIEND_INFO);
    public const string EVENT_FRIEND_LIST = nameof(EVENT_FRIEND_LIST);
    public const string EVENT_FRIEND_CHECK_USER = nameof(EVENT_FRIEND_CHECK_USER);
    public const string EVENT_FRIEND_DELETE = nameof(EVENT_FRIEND_DELETE);
    public const string EVENT_INVITE_BeUser = nameof(EVENT_INVITE_BeUser);
    public const string EVENT_GiveHeartBeUser = nameof(EVENT_GiveHeartBeUser);
    public const string EVENT_FRIEND_UPDATEHEART = nameof(EVENT_FRIEND_UPDATEHEART);
    public const string EVENT_FRIEND_REDPOINT_UPDATE = nameof(EVENT_FRIEND_REDPOINT_UPDATE);
    public const string EVENT_RECV_EVENT_DATA = nameof(EVENT_RECV_EVENT_DATA);

    // Tasks, open functions and rank lists
    public const string EVENT_TASK_GET_REWARD = nameof(EVENT_TASK_GET_REWARD);
    public const string EVENT_TASK_UPDATE = nameof(EVENT_TASK_UPDATE);
    public const string EVENT_TASK_GET_SCORE_REWARD = nameof(EVENT_TASK_GET_SCORE_REWARD);  // int
    public const string EVENT_TASKACH_UPDATE = nameof(EVENT_TASKACH_UPDATE);
    public const string EVENT_TASK_GET_CHAPTER_REWARD = nameof(EVENT_TASK_GET_CHAPTER_REWARD);  // int
    public const string EVENT_TASK_CITY_STAGE_UPDATE = nameof(EVENT_TASK_CITY_STAGE_UPDATE);
    public const string EVENT_UPDATE_TASKTITLE_DATA = nameof(EVENT_UPDATE_TASKTITLE_DATA);
    public const string EVENT_UPDATE_TASKTITLE_UPLEVEL = nameof(EVENT_UPDATE_TASKTITLE_UPLEVEL);
    public const string EVENT_TASK_MAINUI_WIDGET_UPDATE = nameof(EVENT_TASK_MAINUI_WIDGET_UPDATE);
    public const string EVENT_CHANGE_DUNGSON_TYPE = nameof(EVENT_CHANGE_DUNGSON_TYPE);
    public const string EVENT_RESET_TALENT_EFFECT = nameof(EVENT_RESET_TALENT_EFFECT);
    public const string EVENT_OPEN_FUNC = nameof(EVENT_OPEN_FUNC);  // int
    public const string EVENT_RANKLIST_UPDATE = nameof(EVENT_RANKLIST_UPDATE);
    public const string EVENT_MOBAI_UPDATE = nameof(EVENT_MOBAI_UPDATE);
    public const string EVENT_RANKLIST_SORTLAYER_UPDATE = nameof(EVENT_RANKLIST_SORTLAYER_UPDATE);
    public const string EVENT_CHECK_OTHER_USER = nameof(EVENT_CHECK_OTHER_USER);

    // Alliance
    public const string EVENT_CAMP_OPENUI = nameof(EVENT_CAMP_OPENUI);
    public const string EVENT_CAMPDONATE_OPENUI = nameof(EVENT_CAMPDONATE_OPENUI);
    public const string EVENT_CAMPSUPPORT_OPENUI = nameof(EVENT_CAMPSUPPORT_OPENUI);
    public const string EVENT_CAMPSHOPUI_OPENUI = nameof(EVENT_CAMPSHOPUI_OPENUI);
    public const string EVENT_CAMPTEAMBOSS_OPENUI = nameof(EVENT_CAMPTEAMBOSS_OPENUI);
    public const string EVENT_CAMPWORLDBOSS_OPENUI = nameof(EVENT_CAMPWORLDBOSS_OPENUI);
    public const string EVENT_CAMP_USERINFO_UPDATE = nameof(EVENT_CAMP_USERINFO_UPDATE);
    public const string EVENT_CAMP_INFO_UPDATE = nameof(EVENT_CAMP_INFO_UPDATE);
    public const string EVENT_CAMP_SIMPINFO_LIST_UPDATE = nameof(EVENT_CAMP_SIMPINFO_LIST_UPDATE);
    public const string EVENT_CAMP_CHANGE_NOTE = nameof(EVENT_CAMP_CHANGE_NOTE);
    public const string EVENT_CAMP_LOG_UPDATE = nameof(EVENT_CAMP_LOG_UPDATE);
    public const string EVENT_CAMP_CONTRILIST_UPDATE = nameof(EVENT_CAMP_CONTRILIST_UPDATE);
    public const string EVENT_CAMP_HISTORY_CONTRILIST_UPDATE = nameof(EVENT_CAMP_HISTORY_CONTRILIST_UPDATE);
    public const string EVENT_CAMP_OFFCIAL_UPDATE = nameof(EVENT_CAMP_OFFCIAL_UPDATE);
    public const string EVENT_CAMP_DONATEINFO_UPDATE = nameof(EVENT_CAMP_DONATEINFO_UPDATE);
    public const string EVENT_CAMP_HELPINFO_MY_UPDATE = nameof(EVENT_CAMP_HELPINFO_MY_UPDATE);
    public const string EVENT_CAMP_HELPINFO_ORH_UPDATE = nameof(EVENT_CAMP_HELPINFO_ORH_UPDATE);
    public const string EVENT_CAMP_ON_CANCLEHELP = nameof(EVENT_CAMP_ON_CANCLEHELP);
    public const string EVENT_CAMP_SKILL_UPDATE = nameof(EVENT_CAMP_SKILL_UPDATE);
    public const string EVENT_CAMP_GIFT_UPDATE = nameof(EVENT_CAMP_GIFT_UPDATE);

    // City and buildings
    public const string EVENT_CITY_INIT_DONE = nameof(EVENT_CITY_INIT_DONE);
    public const string EVENT_DELETE_BUILDING_OBJ = nameof(EVENT_DELETE_BUILDING_OBJ);
    public const string EVENT_BUILD_UP_LEVEL = nameof(EVENT_BUILD_UP_LEVEL);  // LCCityBuildingVo
    public const string EVENT_BUILD_UP_LEVEL_CARD = nameof(EVENT_BUILD_UP_LEVEL_CARD);
    public const string EVENT_BUILD_BROKEN = nameof(EVENT_BUILD_BROKEN);  // int
    public const string EVENT_BUILD_LIST_PROPERTY = nameof(EVENT_BUILD_LIST_PROPERTY);  // List<LCCityBuildingVo>
    public const string EVENT_BUILD_MOVE = nameof(EVENT_BUILD_MOVE);  // int
    public const string EVENT_BUILD_PACK_INFO = nameof(EVENT_BUILD_PACK_INFO);
    public const string EVENT_BUILD_STAYIN_UPDATE = nameof(EVENT_BUILD_STAYIN_UPDATE);
    public const string EVEVT_BUILD_UP_STAR = nameof(EVEVT_BUILD_UP_STAR);  // LCCityBuildingVo
    public const string EVEVT_BUILD_SET_EMPLOENUM = nameof(EVEVT_BUILD_SET_EMPLOENUM);
    public const string EVEVT_BUILD_CAR_PRODUCE_INFO_UPDATE = nameof(EVEVT_BUILD_CAR_PRODUCE_INFO_UPDATE);  // LCCityBuildingVo
    public const string EVEVT_BUILD_PRODUCE_INFO_UPDATE = nameof(EVEVT_BUILD_PRODUCE_INFO_UPDATE);
    public const string EVENT_CITY_EVENT_REWARD = nameof(EVENT_CITY_EVENT_REWARD);
    public const string EVENT_CITY_EVENT_UPDATE = nameof(EVENT_CITY_EVENT_UPDATE);
    public const string EVENT_CITY_TOWNHALL_DATA = nameof(EVENT_CITY_TOWNHALL_DATA);
    public const string EVENT_CITY_EVENT_HAPPY = nameof(EVENT_CITY_EVENT_HAPPY);  // CityEventHappyVo
    public const string EVENT_BUILD_CARD_UPDATE_BASE_INFO = nameof(EVENT_BUILD_CARD_UPDATE_BASE_INFO);
    public const string EVENT_BUILD_CARD_UPDATE_INFO = nameof(EVENT_BUILD_CARD_UPDATE_INFO);
    public const string EVENT_BUILD_CARD_REFRESH = nameof(EVENT_BUILD_CARD_REFRESH);
    public const string EVENT_BUILD_CARD_BROKEN = nameof(EVENT_BUILD_CARD_BROKEN);
    public const string EVENT_REFRESH_BUILD_CARD_SLOT = nameof(EVENT_REFRESH_BUILD_CARD_SLOT);
    public const string EVENT_BUILD_UPDATE_GRID_LIST = nameof(EVENT_BUILD_UPDATE_GRID_LIST);
    public const string EVENT_BUILDING_UNLOCK_INFO_UI_CLOSE = nameof(EVENT_BUILDING_UNLOCK_INFO_UI_CLOSE);
    public const string EVENT_SEA_ISLAND_MANUAL_ROB_CLICK = nameof(EVENT_SEA_ISLAND_MANUAL_ROB_CLICK);
    public const string EVENT_CITY_DAY_MODE_UPDATE = nameof(EVENT_CITY_DAY_MODE_UPDATE);
    public const string EVENT_CITY_DAY_MODE_SWITCH_IMPL = nameof(EVENT_CITY_DAY_MODE_SWITCH_IMPL);
    public const string EVENT_UPDATE_BUILDING_FUNCTIONSTATE = nameof(EVENT_UPDATE_BUILDING_FUNCTIONSTATE);
    public const string EVENT_REQUSET_BUILDING = nameof(EVENT_REQUSET_BUILDING);  // TableBuilding
    public const string EVENT_REQUSET_BUILDING_UP_LEVELORSTAR = nameof(EVENT_REQUSET_BUILDING_UP_LEVELORSTAR);

    // Heroes and hero gear
    public const string EVENT_PERSON_LVUP_UPDATE = nameof(EVENT_PERSON_LVUP_UPDATE);  // int
    public const string EVENT_PERSON_STARUP_UPDATE = nameof(EVENT_PERSON_STARUP_UPDATE);  // bool, List<int>
    public const string EVENT_PERSON_BOOKREAD_UPDATE = nameof(EVENT_PERSON_BOOKREAD_UPDATE);  // int
    public const string EVENT_PERSON_BOOKREADNEXT_UPDATE = nameof(EVENT_PERSON_BOOKREADNEXT_UPDATE);  // bool
    public const string EVENT_PERSON_FIGHT_CALLBACK = nameof(EVENT_PERSON_FIGHT_CALLBACK);
    public const string EVENT_PERSONUI_FIGHT_UPDATE = nameof(EVENT_PERSONUI_FIGHT_UPDATE);  // int, int, int, bool
    public const string EVENT_PERSON_FIGHT_CALLBACK_TYPE = nameof(EVENT_PERSON_FIGHT_CALLBACK_TYPE);  // int
    public const string EVENT_PERSON_RESOLVE_CALLBACK = nameof(EVENT_PERSON_RESOLVE_CALLBACK);
    public const string EVENT_PERSON_OPENPOS_CALLBACK = nameof(EVENT_PERSON_OPENPOS_CALLBACK);
    public const string EVENT_PERSON_UPDATE = nameof(EVENT_PERSON_UPDATE);
    public const string EVENT_BUILDSTAYIN_CALLBACK = nameof(EVENT_BUILDSTAYIN_CALLBACK);
    public const string EVENT_BUILDEXIT_CALLBACK = nameof(EVENT_BUILDEXIT_CALLBACK);  // LCCityBuildingVo
    public const string EVENT_TEAMPOWER_CALLBACK = nameof(EVENT_TEAMPOWER_CALLBACK);
    public const string EVENT_PERSON_PROPS_UPDATE = nameof(EVENT_PERSON_PROPS_UPDATE);
    public const string EVENT_PERSON_REBIRTH_UPDATE = nameof(EVENT_PERSON_REBIRTH_UPDATE);  // int
    public const string EVENT_PERSON_UNEQUIPRIDE_UPDATE = nameof(EVENT_PERSON_UNEQUIPRIDE_UPDATE);
    public const string EVENT_PERSONMAP_ACTIVE_UPDATE = nameof(EVENT_PERSONMAP_ACTIVE_UPDATE);  // int
    public const string EVENT_PERSONMAP_UPDATE = nameof(EVENT_PERSONMAP_UPDATE);
    public const string EVENT_SEACHER_POWER = nameof(EVENT_SEACHER_POWER);
    public const string EVENT_PERSONSUMOUNT_UPDATE = nameof(EVENT_PERSONSUMOUNT_UPDATE);
    public const string EVENT_PERSON_SET_LOCKSTATE = nameof(EVENT_PERSON_SET_LOCKSTATE);  // int, bool
    public const string EVENT_CLOSE_PERSON_SUMOUNTORUNLOCKSKILL = nameof(EVENT_CLOSE_PERSON_SUMOUNTORUNLOCKSKILL);
    public const string EVENT_PERSON_OPENSKILLANIM_COMPLETE = nameof(EVENT_PERSON_OPENSKILLANIM_COMPLETE);  // Vector3
    public const string EVENT_PERSON_ADDEQUIP2022 = nameof(EVENT_PERSON_ADDEQUIP2022);  // int
    public const string EVENT_PERSON_REMOVEEQUIP2022 = nameof(EVENT_PERSON_REMOVEEQUIP2022);  // int
    public const string EVENT_PERSON_LOCKEQUIP2022 = nameof(EVENT_PERSON_LOCKEQUIP2022);  // int
    public const string EVENT_ITEM_LOCKEQUIP2022 = nameof(EVENT_ITEM_LOCKEQUIP2022);  // long
    public const string EVENT_PERSON_UPLEVEL_EQUIP2022 = nameof(EVENT_PERSON_UPLEVEL_EQUIP2022);  // int
    public const string EVENT_ITEM_EQUIP_UPLEVEL2022 = nameof(EVENT_ITEM_EQUIP_UPLEVEL2022);  // long
    public const string EVENT_PERSON_UPDATE_RECAST2022 = nameof(EVENT_PERSON_UPDATE_RECAST2022);  // int
    public const string EVENT_ITEM_UPDATE_RECAST2022 = nameof(EVENT_ITEM_UPDATE_RECAST2022);  // long
    public const string EVENT_PERSON_DETAIL_ATTRIBUTE_UPDATE = nameof(EVENT_PERSON_DETAIL_ATTRIBUTE_UPDATE);  // int

    // Recruiting centre and arena
    public const string EVENT_TALENTCENTER_INVITE_CALLBACK = nameof(EVENT_TALENTCENTER_INVITE_CALLBACK);
    public const string EVENT_TALENTCENTER_GETREWARD_CALLBACK = nameof(EVENT_TALENTCENTER_GETREWARD_CALLBACK);
    public const string EVENT_TALENTCENTER_QUICKTIME_CALLBACK = nameof(EVENT_TALENTCENTER_QUICKTIME_CALLBACK);
    public const string EVENT_TALENTCENTER_ISCANGETREWARD_CALLBACK = nameof(EVENT_TALENTCENTER_ISCANGETREWARD_CALLBACK);
    public const string EVENT_PVPARENA_BASEDATA_CALLBACK = nameof(EVENT_PVPARENA_BASEDATA_CALLBACK);
    public const string EVENT_PVPARENA_FIGHTLIST_CALLBACK = nameof(EVENT_PVPARENA_FIGHTLIST_CALLBACK);
    public const string EVENT_PVPARENA_GETREWARD_CALLBACK = nameof(EVENT_PVPARENA_GETREWARD_CALLBACK);
    public const string EVENT_PVPARENA_BUYROOMNUM_CALLBACK = nameof(EVENT_PVPARENA_BUYROOMNUM_CALLBACK);
    public const string EVENT_PVPARENA_FIGHT_CALLBACK = nameof(EVENT_PVPARENA_FIGHT_CALLBACK);
    public const string EVENT_PVPARENT_FIGHT_RECORD = nameof(EVENT_PVPARENT_FIGHT_RECORD);

    // Market, production, orders and port
    public const string EVENT_MARKET_LIST_UPDATE = nameof(EVENT_MARKET_LIST_UPDATE);
    public const string EVENT_MARKET_BUY_BACK = nameof(EVENT_MARKET_BUY_BACK);  // int
    public const string EVENT_MARKET_BUYBOX = nameof(EVENT_MARKET_BUYBOX);
    public const string EVENT_MARKETTYPE_LIST_UPDATE = nameof(EVENT_MARKETTYPE_LIST_UPDATE);  // MarketTypeEnum
    public const string EVENT_MARKETTYPE_BUY_BACK = nameof(EVENT_MARKETTYPE_BUY_BACK);  // MarketTypeEnum
    public const string EVENT_CLOSEOROPEN_MARKETUI_CLICK = nameof(EVENT_CLOSEOROPEN_MARKETUI_CLICK);  // bool
    public const string EVENT_MARKET_DRAWCARD_CALLBACK = nameof(EVENT_MARKET_DRAWCARD_CALLBACK);
    public const string EVENT_ROAD_REWARD_CALLBACK = nameof(EVENT_ROAD_REWARD_CALLBACK);
    public const string EVENT_BUILDOUTPUT_OUTPUT__CALLBACK = nameof(EVENT_BUILDOUTPUT_OUTPUT__CALLBACK);
    public const string EVENT_BUILDOUTPUT_MAKEPRODUCT_CALLBACK = nameof(EVENT_BUILDOUTPUT_MAKEPRODUCT_CALLBACK);
    public const string EVENT_BUILDOUTPUT_QUICK_CALLBACK = nameof(EVENT_BUILDOUTPUT_QUICK_CALLBACK);
    public const string EVENT_BUILDOUTPUT_BUILDING_UPDATE = nameof(EVENT_BUILDOUTPUT_BUILDING_UPDATE);
    public const string EVENT_BUILDOUTPUT_MOVEUPDATE__CALLBACK = nameof(EVENT_BUILDOUTPUT_MOVEUPDATE__CALLBACK);
    public const string EVENT_BUILDORDER_SUCCESS_CALLBACK = nameof(EVENT_BUILDORDER_SUCCESS_CALLBACK);
    public const string EVENT_BUILDORDER_DELETE_CALLBACK = nameof(EVENT_BUILDORDER_DELETE_CALLBACK);
    public const string EVENT_BUILDORDER_CALLBACK = nameof(EVENT_BUILDORDER_CALLBACK);
    public const string EVENT_BUILDPORT_BUY_CALLBACK = nameof(EVENT_BUILDPORT_BUY_CALLBACK);
    public const string EVENT_BUILDPORT_GOTOSEA_CALLBACK = nameof(EVENT_BUILDPORT_GOTOSEA_CALLBACK);
    public const string EVENT_BUILDPORT_REWARD_CALLBACK = nameof(EVENT_BUILDPORT_REWARD_CALLBACK);
    public const string EVENT_BUILDPORT_UPDATE_CALLBACK = nameof(EVENT_BUILDPORT_UPDATE_CALLBACK);
    public const string EVENT_BUILDPORT_QUICKSHIP_CALLBACK = nameof(EVENT_BUILDPORT_QUICKSHIP_CALLBACK);
    public const string EVENT_TRAIN_UPDATEDATA_CALLBACK = nameof(EVENT_TRAIN_UPDATEDATA_CALLBACK);
    public const string EVENT_ONLINE_UPDATEDATA_CALLBACK = nameof(EVENT_ONLINE_UPDATEDATA_CALLBACK);

    // Battle and match-three
    public const string EVENT_BATTLE_START = nameof(EVENT_BATTLE_START);
    public const string EVENT_BATTLE_CHECK = nameof(EVENT_BATTLE_CHECK);
    public const string EVENT_BATTLE_GAME_OVER = nameof(EVENT_BATTLE_GAME_OVER);
    public const string EVENT_BATTLE_FORCE_DRAG_END = nameof(EVENT_BATTLE_FORCE_DRAG_END);
    public const string EVENT_BATTLE_PLAY_SLIP_ANIM = nameof(EVENT_BATTLE_PLAY_SLIP_ANIM);
    public const string EVENT_BATTLE_TRIGGER_ATTACK = nameof(EVENT_BATTLE_TRIGGER_ATTACK);
    public const string EVENT_BATTLE_TRIGGER_COMBINE = nameof(EVENT_BATTLE_TRIGGER_COMBINE);
    public const string EVENT_BATTLE_BOSS_ATTACK = nameof(EVENT_BATTLE_BOSS_ATTACK);
    public const string EVENT_BATTLE_PERSON_SHOWTIME = nameof(EVENT_BATTLE_PERSON_SHOWTIME);
    public const string EVENT_BATTLE_BOSS_SHOWTIME = nameof(EVENT_BATTLE_BOSS_SHOWTIME);
    public const string EVENT_BATTLE_UPDATE_TURN = nameof(EVENT_BATTLE_UPDATE_TURN);
    public const string EVENT_BATTLE_SKILL_TRIGGER_SUCCESS = nameof(EVENT_BATTLE_SKILL_TRIGGER_SUCCESS);
    public const string EVENT_BATTLE_SKILL_DO_STEP_SUCCESS = nameof(EVENT_BATTLE_SKILL_DO_STEP_SUCCESS);
    public const string EVENT_BATTLE_FIGHT_EFFECT = nameof(EVENT_BATTLE_FIGHT_EFFECT);
    public const string EVENT_BATTLE_NEXT_ELEMENT_UPDATE = nameof(EVENT_BATTLE_NEXT_ELEMENT_UPDATE);
    public const string EVENT_BATTLE_SKILL_TURN_EFFECT = nameof(EVENT_BATTLE_SKILL_TURN_EFFECT);
    public const string EVENT_BATTLE_SKILL_BUFF_ITEM_UPDATE = nameof(EVENT_BATTLE_SKILL_BUFF_ITEM_UPDATE);
    public const string EVENT_MT_LOADING_STAGE_CHANGE = nameof(EVENT_MT_LOADING_STAGE_CHANGE);  // MTMgr.E_Stage
    public const string EVENT_RESEND_CALL = nameof(EVENT_RESEND_CALL);  // ReSendDefines.E_ID, bool
    public const string EVENT_RESEND_DONE = nameof(EVENT_RESEND_DONE);  // ReSendDefines.E_ID, bool
    public const string EVENT_JUMP_BY_STRING = nameof(EVENT_JUMP_BY_STRING);  // string
    public const string EVENT_MT_FIGHT_START = nameof(EVENT_MT_FIGHT_START);
    public const string EVENT_MT_FIGHT_START_DATA_ERROR = nameof(EVENT_MT_FIGHT_START_DATA_ERROR);
    public const string EVENT_MT_PVP_GAME_OK = nameof(EVENT_MT_PVP_GAME_OK);
    public const string EVENT_FIGHT_SHOW_DIALOG = nameof(EVENT_FIGHT_SHOW_DIALOG);
    public const string EVENT_FIGHT_SHOW_DIALOG_FIGHT_ISLAND = nameof(EVENT_FIGHT_SHOW_DIALOG_FIGHT_ISLAND);
    public const string EVENT_MT_WTF_MODE = nameof(EVENT_MT_WTF_MODE);
    public const string EVENT_MT_NEW_TURN = nameof(EVENT_MT_NEW_TURN);
    public const string EVENT_MT_NEW_ROUND = nameof(EVENT_MT_NEW_ROUND);
    public const string EVENT_MT_SEND_FIGHT_OPR = nameof(EVENT_MT_SEND_FIGHT_OPR);
    public const string EVENT_MT_FIGHT_DONE_AWARD = nameof(EVENT_MT_FIGHT_DONE_AWARD);  // List<ItemInfo>
    public const string EVENT_MT_DISCONNECT = nameof(EVENT_MT_DISCONNECT);
    public const string EVENT_MT_FREE = nameof(EVENT_MT_FREE);
    public const string EVENT_MT_BUSY = nameof(EVENT_MT_BUSY);
    public const string EVENT_MT_SERVER_AUTO_MOVE_UPDATE = nameof(EVENT_MT_SERVER_AUTO_MOVE_UPDATE);
    public const string EVENT_MT_RESET_UI = nameof(EVENT_MT_RESET_UI);
    public const string EVENT_MT_PLAY_BG_ANIM = nameof(EVENT_MT_PLAY_BG_ANIM);
    public const string EVENT_MT_AUTO_MOVE = nameof(EVENT_MT_AUTO_MOVE);
    public const string EVENT_MT_UI_SET_DST_POS = nameof(EVENT_MT_UI_SET_DST_POS);  // MatchThreeUI.MatchThreeUIPosScaleInfo
    public const string EVENT_MT_UI_STOP_DST_POS = nameof(EVENT_MT_UI_STOP_DST_POS);
    public const string EVENT_MT_AUTO_BATTLE_PAUSE = nameof(EVENT_MT_AUTO_BATTLE_PAUSE);  // E_SystemID
    public const string EVENT_MT_AUTO_BATTLE_PAUSE_REVERT = "EVENT_MT_PAUSE_AUTO_BATTLE";  // E_SystemID
    public const string EVENT_MT_BOARD_BUFF_LIST_UPDATE = nameof(EVENT_MT_BOARD_BUFF_LIST_UPDATE);
    public const string EVENT_MT_HIDE_DRAG_SKILL = nameof(EVENT_MT_HIDE_DRAG_SKILL);
    public const string EVENT_MT_TRIGGER_PASSIVE_SKILL = nameof(EVENT_MT_TRIGGER_PASSIVE_SKILL);  // MTPassiveSkillTriggerEventInfo
    public const string EVENT_MT_GUIDE_MIDDLE_TEXT_CLICK_CLOSE = nameof(EVENT_MT_GUIDE_MIDDLE_TEXT_CLICK_CLOSE);  // bool

    // Sea chapters
    public const string EVENT_SEA_ENTER_ISLAND = nameof(EVENT_SEA_ENTER_ISLAND);
    public const string EVENT_SEA_EXIT_ISLAND = nameof(EVENT_SEA_EXIT_ISLAND);
    public const string EVENT_SEA_WILL_EXIT_ISLAND = nameof(EVENT_SEA_WILL_EXIT_ISLAND);
    public const string EVENT_SEA_REQUEST_ISLAND_EVENT = nameof(EVENT_SEA_REQUEST_ISLAND_EVENT);
    public const string EVENT_SEA_REQUEST_ISLAND_EVENT_DONE = nameof(EVENT_SEA_REQUEST_ISLAND_EVENT_DONE);
    public const string EVENT_SEA_CHAPTER_UPDATE = nameof(EVENT_SEA_CHAPTER_UPDATE);  // int
    public const string EVENT_SEA_FIGHT_ISLAND = nameof(EVENT_SEA_FIGHT_ISLAND);
    public const string EVENT_SEA_CHAPTER_WILL_CHANGE = nameof(EVENT_SEA_CHAPTER_WILL_CHANGE);
    public const string EVENT_SEA_CHAPTER_DATA_READY = "EVENT_SEA_CHAPTER_READY";  // int
    public const string EVENT_SEA_CHAPTER_SWITCH_DONE = nameof(EVENT_SEA_CHAPTER_SWITCH_DONE);
    public const string EVENT_SEA_ADD_NEW_CELL = nameof(EVENT_SEA_ADD_NEW_CELL);
    public const string EVENT_SEA_ISLAND_COLLISION = nameof(EVENT_SEA_ISLAND_COLLISION);  // SeaIslandEngine.CollisionInfo
    public const string EVENT_SEA_ISLAND_NEW_BUILDING = nameof(EVENT_SEA_ISLAND_NEW_BUILDING);
    public const string EVENT_SEA_ISLAND_SET_ROAD = nameof(EVENT_SEA_ISLAND_SET_ROAD);
    public const string EVENT_SEA_ISLAND_CUR_CHAPTER_UPDATE = nameof(EVENT_SEA_ISLAND_CUR_CHAPTER_UPDATE);  // int
    public const string EVENT_SEA_ENTRY_CHAPTER_PORTAL = nameof(EVENT_SEA_ENTRY_CHAPTER_PORTAL);
    public const string EVENT_SEA_ISLAND_EVENT_OPR_DONE = nameof(EVENT_SEA_ISLAND_EVENT_OPR_DONE);  // int, List<ItemInfo>
    public const string EVENT_SEA_ISLAND_GET_REWARD = nameof(EVENT_SEA_ISLAND_GET_REWARD);  // int, int
    public const string EVENT_SEA_ISLAND_BUFF_UPDATE = nameof(EVENT_SEA_ISLAND_BUFF_UPDATE);  // int
    public const string EVENT_SEA_ISLAND_NEW_TREASURE_KEY = nameof(EVENT_SEA_ISLAND_NEW_TREASURE_KEY);
    public const string EVENT_SEA_ISLAND_NEW_TREASURE_KEY_UPDATE_UI = nameof(EVENT_SEA_ISLAND_NEW_TREASURE_KEY_UPDATE_UI);
    public const string EVENT_SEA_ISLAND_NEW_CHAPTER = nameof(EVENT_SEA_ISLAND_NEW_CHAPTER);
    public const string EVENT_SEA_ISLAND_PREFAB_CLEAR = nameof(EVENT_SEA_ISLAND_PREFAB_CLEAR);
    public const string EVENT_SEA_ISLAND_NPC_SILENCE_ENTER = nameof(EVENT_SEA_ISLAND_NPC_SILENCE_ENTER);
    public const string EVENT_SEA_ISLAND_CREATE_NPC_ISLAND_SAME_CHAPTER = nameof(EVENT_SEA_ISLAND_CREATE_NPC_ISLAND_SAME_CHAPTER);
    public const string EVENT_SEA_ISLAND_CREATE_NPC_ISLAND_CLOUD_DONE = nameof(EVENT_SEA_ISLAND_CREATE_NPC_ISLAND_CLOUD_DONE);
    public const string EVENT_SEA_ISLAND_CREATE_NPC_ISLAND_CREATE_DONE = nameof(EVENT_SEA_ISLAND_CREATE_NPC_ISLAND_CREATE_DONE);
    public const string EVENT_SEA_ISLAND_SEA_UI_EXIT = nameof(EVENT_SEA_ISLAND_SEA_UI_EXIT);
    public const string EVENT_SEA_ISLAND_WIPE_DOWN_DONE = nameof(EVENT_SEA_ISLAND_WIPE_DOWN_DONE);  // int
    public const string EVENT_SEA_ISLAND_GET_FIRST_AWARD_DONE = nameof(EVENT_SEA_ISLAND_GET_FIRST_AWARD_DONE);
    public const string EVENT_SEA_CHAPTER_TARGET_UPDATE = nameof(EVENT_SEA_CHAPTER_TARGET_UPDATE);
    public const string EVENT_SEA_CHAPTER_OPEN_AREAMIST = nameof(EVENT_SEA_CHAPTER_OPEN_AREAMIST);  // int
    public const string EVENT_SEA_CHAPTER_OPEN_AREAMIST_BACK = nameof(EVENT_SEA_CHAPTER_OPEN_AREAMIST_BACK);  // int
    public const string EVENT_SEA_CHAPTER_REVENUE_AWARD_UPDATE = "EVENT_SEA_CHAPTER_REVENUE_UPDATE_";
    public const string EVENT_SEA_CHAPTER_EVENT_OPR_BACK = nameof(EVENT_SEA_CHAPTER_EVENT_OPR_BACK);
    public const string EVENT_SEA_CHAPTER_EVENT_UPDATE = nameof(EVENT_SEA_CHAPTER_EVENT_UPDATE);
    public const string EVENT_SEA_MAIN_CITY_ENGINE_UPDATE = nameof(EVENT_SEA_MAIN_CITY_ENGINE_UPDATE);  // bool
    public const string EVENT_SEA_MAIN_CITY_CAMERA_SCALE_DONE = nameof(EVENT_SEA_MAIN_CITY_CAMERA_SCALE_DONE);
    public const string EVENT_SEA_SWITCH_SELECT_CHAPTER = nameof(EVENT_SEA_SWITCH_SELECT_CHAPTER);
    public const string EVENT_SEA_PLAY_TITLE_ANIM = nameof(EVENT_SEA_PLAY_TITLE_ANIM);
    public const string EVENT_SEA_CREATE_BOSS_ISLAND = nameof(EVENT_SEA_CREATE_BOSS_ISLAND);
    public const string EVENT_SEA_ENTER_SHOW_TIME = nameof(EVENT_SEA_ENTER_SHOW_TIME);
    public const string EVENT_SEA_PLAY_SEA_MAIN_UI_IN = nameof(EVENT_SEA_PLAY_SEA_MAIN_UI_IN);
    public const string EVENT_SEA_WORLD_MAP_SWITCH_CHAPTER = nameof(EVENT_SEA_WORLD_MAP_SWITCH_CHAPTER);
    public const string EVENT_SEA_MAIN_UI_HIDE = nameof(EVENT_SEA_MAIN_UI_HIDE);  // E_SystemID
    public const string EVENT_SEA_MAIN_UI_HIDE_REVERT = nameof(EVENT_SEA_MAIN_UI_HIDE_REVERT);  // E_SystemID
    public const string EVENT_SEA_WORD_MAP_UI_CLOSE = nameof(EVENT_SEA_WORD_MAP_UI_CLOSE);
    public const string EVENT_SEA_CHAPTER_YQMM = nameof(EVENT_SEA_CHAPTER_YQMM);

    // Shared world map
    public const string EVENT_NWORLD_GAMESTATE = nameof(EVENT_NWORLD_GAMESTATE);  // int, int
    public const string EVENT_NWORLD_GAMESTATE_OPPAGE = nameof(EVENT_NWORLD_GAMESTATE_OPPAGE);  // int, int
    public const string EVENT_NWORLD_REFRESH_WORLD = nameof(EVENT_NWORLD_REFRESH_WORLD);
    public const string EVENT_NWORLD_MAP_CAMREA_MOVE = nameof(EVENT_NWORLD_MAP_CAMREA_MOVE);
    public const string EVENT_NWORLD_MAP_REQUEST_SERVER_DATA = nameof(EVENT_NWORLD_MAP_REQUEST_SERVER_DATA);
    public const string EVENT_NWORLD_CLICK_BUILDING = nameof(EVENT_NWORLD_CLICK_BUILDING);  // NWCellVo
    public const string EVENT_NWORLD_CLICK_SHIP = nameof(EVENT_NWORLD_CLICK_SHIP);  // long
    public const string EVENT_NWORLD_UPDATE_MY_LINE_DATA = nameof(EVENT_NWORLD_UPDATE_MY_LINE_DATA);  // int, MeCampQueuePosVo
    public const string EVENT_NWWORLD_CLICK_FINACA_CELL = nameof(EVENT_NWWORLD_CLICK_FINACA_CELL);  // NWIslandFarmCtrl
    public const string EVENT_NWWORLD_FARM_CANCEL_ALL_TOOLS = nameof(EVENT_NWWORLD_FARM_CANCEL_ALL_TOOLS);
    public const string EVENT_NWWORLD_CLICK_FINACA_NULLCELL = nameof(EVENT_NWWORLD_CLICK_FINACA_NULLCELL);
    public const string EVENT_NWWORLD_OPENORCLOSE_FARMUIPAGE = nameof(EVENT_NWWORLD_OPENORCLOSE_FARMUIPAGE);  // bool
    public const string EVENT_NWWORLD_CLOSE_FARMUIPAGE = nameof(EVENT_NWWORLD_CLOSE_FARMUIPAGE);  // int
    public const string EVENT_NWWORLD_FARM_CLEAR_ALL_DISCARD = nameof(EVENT_NWWORLD_FARM_CLEAR_ALL_DISCARD);
    public const string EVENT_NWORLD_OPEN_FARM_AND_CAN_SEED = nameof(EVENT_NWORLD_OPEN_FARM_AND_CAN_SEED);
    public const string EVENT_NWORLD_FARM_WAR_RANK_LIST_ITEM_GO_CLICK = nameof(EVENT_NWORLD_FARM_WAR_RANK_LIST_ITEM_GO_CLICK);  // long
    public const string EVENT_NWORLD_MAINUI_PLAYXCLOSEANIM = nameof(EVENT_NWORLD_MAINUI_PLAYXCLOSEANIM);
    public const string EVENT_NWORLD_UPDATE_RESDATALIST = "";
    public const string EVENT_NWORLD_UPDATE_CAMPBOSS = nameof(EVENT_NWORLD_UPDATE_CAMPBOSS);
    public const string EVENT_NWORLD_REQUEST_CAMPBOSS_HURTLIST = nameof(EVENT_NWORLD_REQUEST_CAMPBOSS_HURTLIST);
    public const string EVENT_NWORLD_UPDATE_CAMPBOSS_HURTLIST = nameof(EVENT_NWORLD_UPDATE_CAMPBOSS_HURTLIST);
    public const string EVENT_NWORLD_UPDATE_FIGHTLOG = nameof(EVENT_NWORLD_UPDATE_FIGHTLOG);
    public const string EVENT_NWORLD_UPDATE_TEAMHELPLIST = nameof(EVENT_NWORLD_UPDATE_TEAMHELPLIST);
    public const string EVENT_NWORLD_UPDATE_MYTEAM = nameof(EVENT_NWORLD_UPDATE_MYTEAM);
    public const string EVENT_NWORLD_UPDATE_AUTOENTERTEAM = nameof(EVENT_NWORLD_UPDATE_AUTOENTERTEAM);
    public const string EVENT_NWORLD_UPDATE_TEAMBOSS_INFOVO = nameof(EVENT_NWORLD_UPDATE_TEAMBOSS_INFOVO);
    public const string EVENT_NWORLD_UPDATE_TEAMBOSS_INVITE = nameof(EVENT_NWORLD_UPDATE_TEAMBOSS_INVITE);
    public const string EVENT_NWORLD_MOVELINE_ADDSPEED_BACK = nameof(EVENT_NWORLD_MOVELINE_ADDSPEED_BACK);  // long
    public const string EVENT_NWORLD_CHECK_LINE_INFO_BACK = nameof(EVENT_NWORLD_CHECK_LINE_INFO_BACK);  // CampCheckLineInfoVo
    public const string EVENT_NWORLD_UPDATE_CAMPBOSS_HP = nameof(EVENT_NWORLD_UPDATE_CAMPBOSS_HP);  // RectTransform
    public const string EVENT_NWORLD_USE_BUFF_ITEM = nameof(EVENT_NWORLD_USE_BUFF_ITEM);
    public const string EVENT_NWORLD_MINIMAP_UPDATE_ALLPOS = nameof(EVENT_NWORLD_MINIMAP_UPDATE_ALLPOS);
    public const string EVENT_NWORLD_FARMWAR_FIGHTLOG = nameof(EVENT_NWORLD_FARMWAR_FIGHTLOG);
    public const string EVENT_NWORLD_FARMWAR_MASS_ONLINEMEMBERLIST = nameof(EVENT_NWORLD_FARMWAR_MASS_ONLINEMEMBERLIST);
    public const string EVENT_NWORLD_FARMWAR_MASS_UPDATETEAMINFO = nameof(EVENT_NWORLD_FARMWAR_MASS_UPDATETEAMINFO);
    public const string EVENT_NWORLD_FARMWAR_MASS_INVITEINFO = nameof(EVENT_NWORLD_FARMWAR_MASS_INVITEINFO);
    public const string EVENT_NWORLD_FARMWAR_MASS_DEFENSEINFO = nameof(EVENT_NWORLD_FARMWAR_MASS_DEFENSEINFO);
    public const string EVENT_NWORLD_FARMWAR_UPDATE_RANKLISTINFO = nameof(EVENT_NWORLD_FARMWAR_UPDATE_RANKLISTINFO);  // int, List<FarmWarRankDataVo>
    public const string EVENT_NWORLD_FARMWAR_UPDATE_RANK_REDPOINT = nameof(EVENT_NWORLD_FARMWAR_UPDATE_RANK_REDPOINT);
    public const string EVENT_NWORLD_FARMWAR_UPDATE_FIGHTLOG_REDPOINT = nameof(EVENT_NWORLD_FARMWAR_UPDATE_FIGHTLOG_REDPOINT);
    public const string EVENT_NWORLD_ROB_INFO_UPDATE = "EVENT_NWORLD_ROB_SEARCH_INFOLIST";
    public const string EVENT_NWORLD_ROB_BUF_FIGHT = nameof(EVENT_NWORLD_ROB_BUF_FIGHT);

    // City layout and loot
    public const string EVENT_LAKECITY_REFRESH = nameof(EVENT_LAKECITY_REFRESH);  // long
    public const string EVENT_LAKECITY_CLICK_BUILDING = nameof(EVENT_LAKECITY_CLICK_BUILDING);  // LCCityBuildingVo
    public const string EVENT_LAKECITY_BUILDING_BAG_UPDATE = nameof(EVENT_LAKECITY_BUILDING_BAG_UPDATE);
    public const string EVENT_LAKECITY_BUILDING_BAG_PLAY_ANIM_OUT = nameof(EVENT_LAKECITY_BUILDING_BAG_PLAY_ANIM_OUT);
    public const string EVENT_LAKECITY_BUILDING_BAG_JUST_REFRESH = nameof(EVENT_LAKECITY_BUILDING_BAG_JUST_REFRESH);
    public const string EVENT_LAKECITY_CELL_GRID_UPDATE = nameof(EVENT_LAKECITY_CELL_GRID_UPDATE);
    public const string EVENT_LAKECITY_REPLACE_CITYBUILDING = nameof(EVENT_LAKECITY_REPLACE_CITYBUILDING);
    public const string EVENT_LAKECITY_TRY_CLOSE_BUILDING_BAG_UI = nameof(EVENT_LAKECITY_TRY_CLOSE_BUILDING_BAG_UI);
    public const string EVENT_LAKECITY_CHANGE_STAGE = nameof(EVENT_LAKECITY_CHANGE_STAGE);
    public const string EVENT_LAKECITY_BEGIN_ABSORB = nameof(EVENT_LAKECITY_BEGIN_ABSORB);
    public const string EVENT_LAKECITY_RETURN_MAINUI_FROMSEA = nameof(EVENT_LAKECITY_RETURN_MAINUI_FROMSEA);
    public const string EVENT_LOOT_ALL_DONE = nameof(EVENT_LOOT_ALL_DONE);

    // Ladder
    public const string EVENT_PVP_RANK_BASE_INFO_UPDATE = nameof(EVENT_PVP_RANK_BASE_INFO_UPDATE);
    public const string EVENT_PVP_RANK_FORMATION_UPDATE = nameof(EVENT_PVP_RANK_FORMATION_UPDATE);
    public const string EVENT_PVP_RANK_RANK_LIST_UPDATE = nameof(EVENT_PVP_RANK_RANK_LIST_UPDATE);
    public const string EVENT_PVP_RANK_BATTLE_LOG_UPDATE = nameof(EVENT_PVP_RANK_BATTLE_LOG_UPDATE);
    public const string EVENT_PVP_RANK_GET_GRADE_AWARD = nameof(EVENT_PVP_RANK_GET_GRADE_AWARD);
    public const string EVENT_PVP_RANK_SHOW_FORMATIN_EDITOR = nameof(EVENT_PVP_RANK_SHOW_FORMATIN_EDITOR);
    public const string EVENT_PVP_RANK_HIDE_FORMATIN_EDITOR = nameof(EVENT_PVP_RANK_HIDE_FORMATIN_EDITOR);
    public const string EVENT_PVP_RANK_TIME_OPEN_UPDATE = nameof(EVENT_PVP_RANK_TIME_OPEN_UPDATE);
    public const string EVENT_PVP_RANK_MT_PARAM_READY = nameof(EVENT_PVP_RANK_MT_PARAM_READY);
    public const string EVENT_PVP_RANK_MATCH_ENTER_FAIL = nameof(EVENT_PVP_RANK_MATCH_ENTER_FAIL);

    // Trade port
    public const string EVENT_TRADEPORT_REFRESH = nameof(EVENT_TRADEPORT_REFRESH);
    public const string EVENT_TRADEPORT_GOUPDATA = "EVENT_TRADEPORT_REFRESH";
    public const string EVENT_TRADEPORT_QUICKUPDATA = nameof(EVENT_TRADEPORT_QUICKUPDATA);
    public const string EVENT_TRADEPORT_GETREWARDUPDATA = nameof(EVENT_TRADEPORT_GETREWARDUPDATA);
    public const string EVENT_TRADEPORT_UPDATA = nameof(EVENT_TRADEPORT_UPDATA);

    // Mounts
    public const string EVENT_RIDE_UPDATE = nameof(EVENT_RIDE_UPDATE);
    public const string EVENT_RIDE_LEVEL_UP = nameof(EVENT_RIDE_LEVEL_UP);
    public const string EVENT_RIDE_REFIT = nameof(EVENT_RIDE_REFIT);
    public const string EVENT_RIDE_CARPORT_UPDATE = nameof(EVENT_RIDE_CARPORT_UPDATE);
    public const string EVENT_RIDE_RECYCLE = nameof(EVENT_RIDE_RECYCLE);
    public const string EVENT_RIDE_DELETE = nameof(EVENT_RIDE_DELETE);
    public const string EVENT_RIDE_RESET = nameof(EVENT_RIDE_RESET);
    public const string EVENT_RIDE_ACTIVE = nameof(EVENT_RIDE_ACTIVE);
    public const string EVENT_WAITER_EQUIP_RIDE = nameof(EVENT_WAITER_EQUIP_RIDE);
    public const string EVENT_WAITER_UNEQUIP_RIDE = nameof(EVENT_WAITER_UNEQUIP_RIDE);

    // Gear, officials, manuals, college, climbing tower and prophet
    public const string EVENT_EQUIP_CALLBACK = "EVENT_EQUIP_EQUIP";
    public const string EVENT_UNEQUIP_CALLBACK = nameof(EVENT_UNEQUIP_CALLBACK);
    public const string EVENT_BAGEQUIP_LEVELUP = nameof(EVENT_BAGEQUIP_LEVELUP);  // long, bool
    public const string EVENT_PERSONEQUIP_LEVELUP = nameof(EVENT_PERSONEQUIP_LEVELUP);  // long, bool
    public const string EVENT_OFFICIAL_LEVELUP_CALLBACK = nameof(EVENT_OFFICIAL_LEVELUP_CALLBACK);
    public const string EVENT_OFFICIAL_RESETPERSON_CALLBACK = nameof(EVENT_OFFICIAL_RESETPERSON_CALLBACK);
    public const string EVENT_MANUAL_RESET_CALLBACK = nameof(EVENT_MANUAL_RESET_CALLBACK);
    public const string EVENT_MANUAL_RESETOK_CALLBACK = nameof(EVENT_MANUAL_RESETOK_CALLBACK);
    public const string EVENT_OFFICIAL_EQUIPMANUAL_CALLBACK = nameof(EVENT_OFFICIAL_EQUIPMANUAL_CALLBACK);
    public const string EVENT_PERSON_EQUIPOFFICIAL_CALLBACK = nameof(EVENT_PERSON_EQUIPOFFICIAL_CALLBACK);
    public const string EVENT_MANUAL_MEGER_CALLBACK = nameof(EVENT_MANUAL_MEGER_CALLBACK);  // long
    public const string EVENT_COLLEGE_FIGHT_CALLBACK = nameof(EVENT_COLLEGE_FIGHT_CALLBACK);
    public const string EVENT_COLLEGE_SWEEP_CALLBACK = nameof(EVENT_COLLEGE_SWEEP_CALLBACK);
    public const string EVENT_COLLEGE_GETREWARD_CALLBACK = nameof(EVENT_COLLEGE_GETREWARD_CALLBACK);
    public const string EVENT_COLLEGE_STARREWARD_CALLBACK = nameof(EVENT_COLLEGE_STARREWARD_CALLBACK);
    public const string EVENT_CLIMBTOWER_FIGHT_CALLBACK = nameof(EVENT_CLIMBTOWER_FIGHT_CALLBACK);
    public const string EVENT_CLIMBTOWER_SWEEP_CALLBACK = nameof(EVENT_CLIMBTOWER_SWEEP_CALLBACK);
    public const string EVENT_CLIMBTOWER_GETREWARD_CALLBACK = nameof(EVENT_CLIMBTOWER_GETREWARD_CALLBACK);
    public const string EVENT_PROPHET_SELECTCALLBACK = nameof(EVENT_PROPHET_SELECTCALLBACK);
    public const string EVENT_PROPHET_CONVERTCALLBACK = nameof(EVENT_PROPHET_CONVERTCALLBACK);

    // Idle rewards, tower floors, mail, secretary and auctions
    public const string EVENT_HANGUP_UPDATE_REWARD = nameof(EVENT_HANGUP_UPDATE_REWARD);
    public const string EVENT_HANGUP_UPDATE_BOXREWARD = nameof(EVENT_HANGUP_UPDATE_BOXREWARD);
    public const string EVENT_HANGUP_UPDATE_CHAPTERBOXREWARD = nameof(EVENT_HANGUP_UPDATE_CHAPTERBOXREWARD);
    public const string EVENT_TOWER_UPDATE_FLOORDATA = nameof(EVENT_TOWER_UPDATE_FLOORDATA);
    public const string EVENT_QUICKHANGUP_STATE = nameof(EVENT_QUICKHANGUP_STATE);
    public const string EVENT_MAIL_UPDATE = nameof(EVENT_MAIL_UPDATE);
    public const string EVENT_SECRETARY_INIT_DATA = nameof(EVENT_SECRETARY_INIT_DATA);
    public const string EVENT_UPDATE_COLLECT_AUTHC = nameof(EVENT_UPDATE_COLLECT_AUTHC);
    public const string EVENT_UPDATE_WATCH_REAWRD = nameof(EVENT_UPDATE_WATCH_REAWRD);
    public const string Event_SELL_ZHUBO_SUCCESS = nameof(Event_SELL_ZHUBO_SUCCESS);
    public const string EVENT_UPDATE_AUCTIONlIST = nameof(EVENT_UPDATE_AUCTIONlIST);
    public const string EVENT_OFFER_SUCCESS = nameof(EVENT_OFFER_SUCCESS);
    public const string EVENT_SEARCH_ZHUBO_SUCCESS = nameof(EVENT_SEARCH_ZHUBO_SUCCESS);
    public const string EVENT_EQUIP_SECRET_UPDATE = nameof(EVENT_EQUIP_SECRET_UPDATE);
    public const string EVENT_GETREWARD_TIME_UPDATE = nameof(EVENT_GETREWARD_TIME_UPDATE);
    public const string EVENT_SECRETARY_CLOSE_GUIDE_UPDATE = nameof(EVENT_SECRETARY_CLOSE_GUIDE_UPDATE);
    public const string EVENT_UPDATE_REWARDlIST = nameof(EVENT_UPDATE_REWARDlIST);  // PointGoldType
    public const string EVENT_UPDATE_SEVENDAYSDATA = nameof(EVENT_UPDATE_SEVENDAYSDATA);

    // Activities
    public const string EVENT_ACTIVITY_GETREWARD_SUCCESS = nameof(EVENT_ACTIVITY_GETREWARD_SUCCESS);
    public const string EVNET_UPDATE_ACTIVITY_INFO = nameof(EVNET_UPDATE_ACTIVITY_INFO);  // ActivityId
    public const string EVENT_UPDATE_DAYACTIVITY_INFO = nameof(EVENT_UPDATE_DAYACTIVITY_INFO);
    public const string EVENT_UPDATE_NEW_LIMITACTIVITY = nameof(EVENT_UPDATE_NEW_LIMITACTIVITY);
    public const string EVENT_UPDATE_DIAMONDISLAND = nameof(EVENT_UPDATE_DIAMONDISLAND);
    public const string EVENT_LEVEL_UPDATE_ACTIVITY = nameof(EVENT_LEVEL_UPDATE_ACTIVITY);
    public const string EVENT_UPDATE_MARKETACTIVITY_REWARD = nameof(EVENT_UPDATE_MARKETACTIVITY_REWARD);  // ActivityId, List<ItemInfo>
    public const string EVENT_UPDATE_MARKETACTIVITY_REWARDAll = nameof(EVENT_UPDATE_MARKETACTIVITY_REWARDAll);
    public const string EVENT_UPDATE_ACTIVITYRANKDATA = nameof(EVENT_UPDATE_ACTIVITYRANKDATA);
    public const string EVENT_UPDATE_CLICKAREA_REDPOINT = "EVENT_UPDATE_CLICKAREA_REDPOINTsss";
    public const string EVENT_UPDATE_DROPDOWN_STATE = nameof(EVENT_UPDATE_DROPDOWN_STATE);
    public const string EVENT_UPDATE_PRODUCTINFO = nameof(EVENT_UPDATE_PRODUCTINFO);
    public const string EVENT_UPDATE_STOCK = nameof(EVENT_UPDATE_STOCK);
    public const string EVENT_INJECT_SUCCESS = nameof(EVENT_INJECT_SUCCESS);

    // Dice board game
    public const string EVENT_RICHMAN_UPDATE_INFO = nameof(EVENT_RICHMAN_UPDATE_INFO);
    public const string EVENT_RICHMAN_DICE_BACK = nameof(EVENT_RICHMAN_DICE_BACK);
    public const string EVENT_RICHMAN_EVENT_BACK = nameof(EVENT_RICHMAN_EVENT_BACK);
    public const string EVENT_RICHMAN_EVENT_DEL = nameof(EVENT_RICHMAN_EVENT_DEL);
    public const string EVENT_RICHMAN_EVENT_UPDATE = nameof(EVENT_RICHMAN_EVENT_UPDATE);
    public const string EVENT_RICHMAN_WIPE_BACK = nameof(EVENT_RICHMAN_WIPE_BACK);
    public const string EVENT_RICHMAN_NOMOVE = nameof(EVENT_RICHMAN_NOMOVE);  // RichManEventDataVo
    public const string EVENT_RICHMAN_CARD_SHOWRESULT = nameof(EVENT_RICHMAN_CARD_SHOWRESULT);
    public const string EVENT_RICHMAN_CLOSE = nameof(EVENT_RICHMAN_CLOSE);
    public const string EVENT_RICHMAN_ONCLOSEUI_AUTODICE = nameof(EVENT_RICHMAN_ONCLOSEUI_AUTODICE);
    public const string EVENT_RICHMAN_EVENT_UICLOSE = nameof(EVENT_RICHMAN_EVENT_UICLOSE);

    // City hall, jigsaw, mini-games, looks, building editing, secretary, VIP, chat and chips
    public const string EVENT_CHANGE_WATCHCHAPTER = nameof(EVENT_CHANGE_WATCHCHAPTER);
    public const string EVENT_SETWAITER_POS = nameof(EVENT_SETWAITER_POS);
    public const string EVENT_CITYHALL_UPDATE_INFO = nameof(EVENT_CITYHALL_UPDATE_INFO);
    public const string EVENT_TALENT_UPGRADE = nameof(EVENT_TALENT_UPGRADE);
    public const string EVENT_PINTU_UPDATEIMG = nameof(EVENT_PINTU_UPDATEIMG);
    public const string EVENT_PINTU_STARTDRAG = nameof(EVENT_PINTU_STARTDRAG);
    public const string EVENT_PINTU_ONDRAG = nameof(EVENT_PINTU_ONDRAG);
    public const string EVENT_PINTU_ENDDRAG = nameof(EVENT_PINTU_ENDDRAG);
    public const string EVENT_CATCHPERSON_SUCCESS_START = nameof(EVENT_CATCHPERSON_SUCCESS_START);
    public const string EVENT_CATCHPERSON_SUCCESS_END = nameof(EVENT_CATCHPERSON_SUCCESS_END);
    public const string EVENT_CATCHPERSON_WRONG = nameof(EVENT_CATCHPERSON_WRONG);
    public const string EVENT_TRAFFIC_SUCCESS = nameof(EVENT_TRAFFIC_SUCCESS);
    public const string EVENT_TRAFFIC_WRONG = nameof(EVENT_TRAFFIC_WRONG);
    public const string EVENT_CAHNGE_HEAD = nameof(EVENT_CAHNGE_HEAD);  // E_FASHION
    public const string EVENT_WATCH_FASHION = nameof(EVENT_WATCH_FASHION);  // E_FASHION, int
    public const string EVENT_WATCH_HEADFRAME = nameof(EVENT_WATCH_HEADFRAME);  // int
    public const string EVENT_JIHUO_FASHION = nameof(EVENT_JIHUO_FASHION);  // E_FASHION
    public const string EVENT_DELAY_REFRESH_PROPERTY = nameof(EVENT_DELAY_REFRESH_PROPERTY);  // bool
    public const string EVENT_SHOW_BUILD_EDITOR = nameof(EVENT_SHOW_BUILD_EDITOR);  // bool
    public const string EVENT_OPEN_BUILDING_PLATE = nameof(EVENT_OPEN_BUILDING_PLATE);  // int
    public const string EVENT_CANCEL_CURSOR = nameof(EVENT_CANCEL_CURSOR);
    public const string EVENT_CLOSE_BUILDINGFUNCPAGE = nameof(EVENT_CLOSE_BUILDINGFUNCPAGE);  // bool, BuildType
    public const string EVENT_OPEN_BUILDINGFUNCPAGE = nameof(EVENT_OPEN_BUILDINGFUNCPAGE);
    public const string EVENT_CLICK_CALLBACK_BUILDING = nameof(EVENT_CLICK_CALLBACK_BUILDING);
    public const string EVENT_ACTIVESECRETRAY_CALLBACK = nameof(EVENT_ACTIVESECRETRAY_CALLBACK);
    public const string EVENT_GIVEING_CALLBACK = nameof(EVENT_GIVEING_CALLBACK);
    public const string EVENT_INTERACTION_CALLBACK = nameof(EVENT_INTERACTION_CALLBACK);
    public const string EVENT_SETMYSECRETARY_CALLBACK = nameof(EVENT_SETMYSECRETARY_CALLBACK);
    public const string EVENT_SECRETARY_CHOOSE = nameof(EVENT_SECRETARY_CHOOSE);
    public const string EVENT_ADVANCEDLEVELUP = nameof(EVENT_ADVANCEDLEVELUP);
    public const string EVENT_ADVERTISLEVEL_CALLBACK = nameof(EVENT_ADVERTISLEVEL_CALLBACK);
    public const string EVENT_NEW_UPDATE_VIPINFO = nameof(EVENT_NEW_UPDATE_VIPINFO);
    public const string EVENT_CHAT_CHANGE_TAG = nameof(EVENT_CHAT_CHANGE_TAG);  // int
    public const string EVENT_UPDATE_PRICHAT_REDPOINT = nameof(EVENT_UPDATE_PRICHAT_REDPOINT);
    public const string EVENT_WATCH_PRICHAT_INFO = nameof(EVENT_WATCH_PRICHAT_INFO);
    public const string EVENT_UPDATE_CHIP_PUT = nameof(EVENT_UPDATE_CHIP_PUT);
    public const string EVENT_UPDATE_CHIP_PUZZLE_DATA = nameof(EVENT_UPDATE_CHIP_PUZZLE_DATA);  // PuzzleTradeInfoVo
    public const string EVENT_UPDATE_BUSUINESS_MONEY = nameof(EVENT_UPDATE_BUSUINESS_MONEY);
    public const string EVENT_CHANGE_WATCH_DECBUILGING_SHOW = nameof(EVENT_CHANGE_WATCH_DECBUILGING_SHOW);
    public const string Event_REBUILD_END_DRAG = nameof(Event_REBUILD_END_DRAG);  // bool

    // Roguelike dungeon and sea rover
    public const string EVENT_RLM_UPDATE_ALLDATA = nameof(EVENT_RLM_UPDATE_ALLDATA);  // bool
    public const string EVENT_RLM_LOCK_NEXT_PLOT = nameof(EVENT_RLM_LOCK_NEXT_PLOT);  // int, bool
    public const string EVENT_RLM_GOTO_NEXT_PLOT = nameof(EVENT_RLM_GOTO_NEXT_PLOT);  // int
    public const string EVENT_RLM_UPDATE_PLOT = nameof(EVENT_RLM_UPDATE_PLOT);  // DungeonPlotVo, bool
    public const string EVENT_RLM_CHOOSE_TALENT = nameof(EVENT_RLM_CHOOSE_TALENT);  // int
    public const string EVENT_SEAROVER_INFO_UPDATE = nameof(EVENT_SEAROVER_INFO_UPDATE);
    public const string EVENT_SEAROVER_GRADE_INFO_UPDATE = nameof(EVENT_SEAROVER_GRADE_INFO_UPDATE);
    public const string EVENT_SEAROVER_SHIP_INFO_UPDATE = nameof(EVENT_SEAROVER_SHIP_INFO_UPDATE);
    public const string EVENT_SEAROVER_MILEPOST_UPDATE = nameof(EVENT_SEAROVER_MILEPOST_UPDATE);
    public const string EVENT_SEAROVER_RANKLIST = nameof(EVENT_SEAROVER_RANKLIST);

    // Badges, divination, rewards, city experience, visits and names
    public const string EVENT_ACH_GET_BADGE_ANIM_COMPLETE = nameof(EVENT_ACH_GET_BADGE_ANIM_COMPLETE);
    public const string EVENT_GET_LEVEL_BADGE = nameof(EVENT_GET_LEVEL_BADGE);  // int
    public const string EVENT_ZHANBU_SELECTPERSON = nameof(EVENT_ZHANBU_SELECTPERSON);
    public const string EVENT_ZHANBU_FRESHDATA = nameof(EVENT_ZHANBU_FRESHDATA);  // List<ItemInfo>
    public const string EVENT_CLOSE_COMMON_REWARDUI = "EVENT_CLOSE_HANGUPREWARDUI";
    public const string EVENT_UPDATE_ZHANBU_REC = nameof(EVENT_UPDATE_ZHANBU_REC);  // List<ZhanBuRecVo>
    public const string EVENT_OPEN_NEW_LIMITGIFT2 = nameof(EVENT_OPEN_NEW_LIMITGIFT2);
    public const string EVENT_RESET_BUILING = nameof(EVENT_RESET_BUILING);  // LCCityBuildingVo
    public const string EVENT_CITY_EXP_GET_COMPLETE = nameof(EVENT_CITY_EXP_GET_COMPLETE);
    public const string EVENT_REQUEST_CLOSE_CITYTOTALSHOE_PAGE = nameof(EVENT_REQUEST_CLOSE_CITYTOTALSHOE_PAGE);
    public const string EVENT_UPDATE_VISIT_NEWDATA = nameof(EVENT_UPDATE_VISIT_NEWDATA);
    public const string EVENT_CHANGE_USER_NAME = nameof(EVENT_CHANGE_USER_NAME);
    public const string EVENT_PLAYER_ONLINE_DATA = nameof(EVENT_PLAYER_ONLINE_DATA);

    // Kills city, life tree, bosses, municipal hall and the rest
    public const string EVENT_KILLSCITY_SINGLE_SUPPORT_UPDATE = nameof(EVENT_KILLSCITY_SINGLE_SUPPORT_UPDATE);
    public const string EVENT_KILLSCITY_SINGLE_DATE_UPDATE = nameof(EVENT_KILLSCITY_SINGLE_DATE_UPDATE);
    public const string EVENT_KILLSCITY_MULTIPLE_SUPPORT_UPDATE = nameof(EVENT_KILLSCITY_MULTIPLE_SUPPORT_UPDATE);
    public const string EVENT_KILLSCITY_MULTIPLE_DATE_UPDATE = nameof(EVENT_KILLSCITY_MULTIPLE_DATE_UPDATE);
    public const string EVENT_KILLSCITY_MULTIPLE_REWARD_UPDATE = nameof(EVENT_KILLSCITY_MULTIPLE_REWARD_UPDATE);
    public const string EVENT_KILLSCITY_MULTIPLE_FRIENDSUPPORT_UPDATE = nameof(EVENT_KILLSCITY_MULTIPLE_FRIENDSUPPORT_UPDATE);
    public const string EVENT_KILLSCITY_MULTIPLE_ITEM_CLICK = nameof(EVENT_KILLSCITY_MULTIPLE_ITEM_CLICK);  // int
    public const string EVENT_KILLSCITY_CHOOSE_TALENT = "EVENT_KILLSCITY_SELECT_TALENT";  // int
    public const string EVENT_LIFETREE_UPDATE_DATA = nameof(EVENT_LIFETREE_UPDATE_DATA);
    public const string EVENT_GETCHAOGANJIEJING = nameof(EVENT_GETCHAOGANJIEJING);
    public const string EVENT_MINGRENGUANGHUAN_UPDATE_DATA = nameof(EVENT_MINGRENGUANGHUAN_UPDATE_DATA);
    public const string EVENT_WORLDBOSS_INFO_UPDATE = nameof(EVENT_WORLDBOSS_INFO_UPDATE);
    public const string EVENT_WORLDBOSS_REWARD_UPDATE = nameof(EVENT_WORLDBOSS_REWARD_UPDATE);
    public const string EVENT_PERSONALBOSS_STAGE_UPDATE = nameof(EVENT_PERSONALBOSS_STAGE_UPDATE);
    public const string EVENT_PERSONALBOSS_CHALLENGETIMES_UPDATE = nameof(EVENT_PERSONALBOSS_CHALLENGETIMES_UPDATE);
    public const string EVENT_PERSONALBOSS_ITEM_CLICK = nameof(EVENT_PERSONALBOSS_ITEM_CLICK);  // int
    public const string EVENT_NUNICIPALHALL_MAIN_LEVELUP_CALLBACK = nameof(EVENT_NUNICIPALHALL_MAIN_LEVELUP_CALLBACK);
    public const string EVENT_NUNICIPALHALL_SYSTEMITEM_LEVEL_CALLBACK = nameof(EVENT_NUNICIPALHALL_SYSTEMITEM_LEVEL_CALLBACK);  // int, int
    public const string EVENT_NUNICIPALHALL_STAYIN_CALLBACK = nameof(EVENT_NUNICIPALHALL_STAYIN_CALLBACK);
    public const string EVENT_NUNICIPALHALL_PERCENT_CALLBACK = nameof(EVENT_NUNICIPALHALL_PERCENT_CALLBACK);
    public const string EVENT_PLAYROLEDONE_VIDEO = nameof(EVENT_PLAYROLEDONE_VIDEO);
    public const string EVENT_WAITAN_BUILDING_ONCLICK = nameof(EVENT_WAITAN_BUILDING_ONCLICK);  // WaitanType
}
