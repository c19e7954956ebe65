namespace Yunfan.Game;

public static partial class GameDefines
{
    public enum E_ConditionType { equal = 0, greaterThan = 1, greaterEqual = 2, lessThan = 3, lessEqual = 4 }
    public enum E_Dir { up = 0, upRight = 1, right = 2, downRight = 3, down = 4, downLeft = 5, left = 6, upLeft = 7 }

    public enum CurrencyType
    {
        CurrencyBEGNIN = 0, Gold = 0, Coin = 1, LuckyValue = 2, SuperShop = 3, BossScore = 4, WaiterCoin = 5, CityHappyCoin = 6,
        UpsaleCoin = 7, WaiterUpCoin = 8, WorldBattlePower = 9, RideCoin = 10, CurrencyCOUNT = 11, Item = 1000, COUNT = 1001,
    }

    public enum E_BagItemClickOpenType
    {
        None = 0, ItemDetails = 1, ItemUse = 2, Manual = 3, Official = 4, KeepSake = 5, Synthetic = 6, BestGiftBag = 7, MondifyNameCard = 8,
        StarBox = 9, PackageItem = 10, PackagePerson = 11, Ride = 12,
    }

    public enum E_BagSiftType { Sell = 0, Resolve = 1 }
    public enum E_BonusType { add = 0, multi = 1 }
    public enum E_EquipPanelType { Person = 0, Bag = 1 }
    public enum E_LoginEntryCityType { mainCity = 1, seaIsland = 2, seaSPShow = 3 }
    public enum E_Market_BusinessType { None = 0, LimitPerson = 1, DecBuilding = 2 }
    public enum E_PersonSkillTipsPos { Null = 0, PersonFunctionUINew = -730, PersonStarUpUINew = -415, PersonTipsUI = -611, PersonSurmountUI = -800 }
    public enum E_PersonTeamState { empty = 0, unfull = 1, full = 2 }
    public enum E_RebirthTipsType { TradePortTask = 0, BuildIngTask = 1 }
    public enum E_ResourceContentType { dontCheck = -1, none = 0, UI = 1 }
    public enum E_SkillAttackType { MagicGroup = 0, MagicSingle = 1, PhysicsGroup = 2, PhysicsSingle = 3 }
    public enum E_SkillType { Active = 1, Passive = 2, Exculsive = 3 }
    public enum E_TabIndex { Train = 0, Monry = 2 }
    public enum E_TaskStage { None = 0, AKeyFight = 1, StarGotoSail = 2, AKeyComplete = 3, GetReward = 4 }
    public enum E_TrainCompared { comparedBehind = 0, comparedFair = 1, comparedLead = 2 }
    public enum E_UpStarChangePanel { Ontology = 0, Any = 1 }
    public enum E_UpStarMaterialType { Person = 0, Item = 1 }
    public enum E_UpStarType { Normal = 0, ContStar = 1, MaxStar = 2 }
    public enum PropDisplayType { Default = 0, Ratio = 1, COUNT = 2 }
    public enum RideAlpha { BEGIN = 1, D = 1, C = 2, B = 3, A = 4, S = 5, COUNT = 6 }
    public enum RidePartRank { BEGIN = 1, Green = 1, Blue = 2, Purple = 3, Gold = 4, Red = 5, COUNT = 6 }
    public enum RidePartType { BEGIN = 1, Tyre = 1, Chassis = 2, Engine = 3, Frame = 4, COUNT = 5 }
    public enum RideRank { Green = 1, Blue = 2, Purple = 3, Gold = 4, Red = 5, COUNT = 6 }
}
