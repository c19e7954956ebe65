using System.Xml.Linq;

namespace Yunfan.Game;

public sealed partial class MTBasicConfigVo
{
    /// <summary>What covers what. The orders count from the battle page's own depth.</summary>
    public sealed class UISortingOrderInfo
    {
        const int MonsterRows = 5;

        [XmlValue("BasicPlate/self")] public int pBasicPlateSelf;
        [XmlValue("BasicPlate/enemy")] public int pBasicPlateEnemy;
        [XmlValue("BasicPlate/skillEffect")] public int pBasicSkillEffect;

        [XmlValue("UI/groundInfo")] public int pUIGroundInfo;
        [XmlValue("UI/hpChange")] public int pUIHPChange;
        [XmlValue("UI/battleInfo")] public int pUIBattleInfo;
        [XmlValue("UI/topPanel")] public int pUITopPanel;
        [XmlValue("UI/commonWaitting")] public int pUICommonWaitting;
        [XmlValue("UI/btnReturn")] public int pUIBtnReturn;
        [XmlValue("UI/hintPanel")] public int pUIHintPanel;
        [XmlValue("UI/hintFrameEffect")] public int pUIHintFrameEffect;
        [XmlValue("UI/hintSmallHand")] public int pUIHintSmallHand;

        [XmlValue("Element/cell")] public int pElementCell;
        [XmlValue("Element/stick")] public int pElementStick;
        [XmlValue("Element/energyGen")] public int pElementEnergyGen;
        [XmlValue("Combine/basic")] public int pCombinBasic;
        [XmlValue("Bomb/basic")] public int pBombBasic;
        [XmlValue("Magnet/begin")] public int pMagnetBegin;
        [XmlValue("Magnet/thunder")] public int pMagnetThunder;
        [XmlValue("Magnet/end")] public int pMagnetEnd;
        [XmlValue("FlyItem/basic")] public int pFlyItemBasic;
        [XmlValue("FlyItem/tail")] public int pFlyItemTail;
        [XmlValue("FlyItem/spIn")] public int pFlyItemSPIn;
        [XmlValue("MonkeyFlyItem/basic")] public int pMonkeyFlyItemBasic;
        [XmlValue("MonkeyFlyItem/tail")] public int pMonkeyFlyItemTail;

        [XmlValue("MonsterCard/protect")] public int pMonsterCardProtect;
        [XmlValue("MonsterCardInternal/basic")] public int pMonsterCardInternalBasic;
        [XmlValue("MonsterCardInternal/role")] public int pMonsterCardInternalRole;
        [XmlValue("MonsterCardInternal/feetHalo")] public int pMonsterCardInternalFeetHalo;
        [XmlValue("MonsterCardInternal/willAtk")] public int pMonsterCardInternalWillAtk;
        [XmlValue("MonsterCardInternal/fullRage")] public int pMonsterCardInternalFullRage;
        [XmlValue("MonsterCardInternal/buff")] public int pMonsterCardInternalBuff;
        [XmlValue("MonsterCardInternal/showTimeEffect")] public int pMonsterCardInternalShowTimeEffect;

        [XmlValue("HeroCard/panelBasic")] public int pHeroCardPanelBasic;
        [XmlValue("HeroCard/basic1")] public int pHeroCardBasic1;
        [XmlValue("HeroCard/basic2")] public int pHeroCardBasic2;
        [XmlValue("HeroCard/protect")] public int pHeroCardProtect;
        [XmlValue("HeroCardInternal/back")] public int pHeroCardInternalBack;
        [XmlValue("HeroCardInternal/role")] public int pHeroCardInternalRole;
        [XmlValue("HeroCardInternal/front")] public int pHeroCardInternalFront;
        [XmlValue("HeroCardInternal/buff")] public int pHeroCardInternalBuff;
        [XmlValue("HeroCardInternal/upInfo")] public int pHeroCardInternalUpInfo;

        [XmlValue("MultiKill/basic")] public int pMultiKillBasic;
        [XmlValue("MultiKill/roleback")] public int pMultiKillRoleBack;
        [XmlValue("MultiKill/role")] public int pMultiKillRole;
        [XmlValue("MultiKill/rolefront")] public int pMultiKillRoleFront;
        [XmlValue("MultiKill/z")] public int pMultiKillZ;
        [XmlValue("Debug/gridInfo")] public int pDebugGridInfo;
        [XmlValue("Debug/monsterInfo")] public int pDebugMonsterInfo;

        /// <summary>The order of a monster's card, by the row in which it stands.</summary>
        public List<int> pMonsterCardRoleList { get; private set; } = [.. new int[MonsterRows]];

        /// <summary>The orders between which all monsters' figures lie.</summary>
        public int pMonsterCardRoleMin => pMonsterCardRoleList.Min() + pMonsterCardInternalRole;
        public int pMonsterCardRoleMax => pMonsterCardRoleList.Max() + pMonsterCardInternalRole;

        public int GetProtectByEntityType(E_EntityType side) => side switch
        {
            E_EntityType.enemy => pMonsterCardProtect,
            E_EntityType.hero => pHeroCardProtect,
            _ => 0,
        };

        internal void ReadRoles(XElement monsterCard) =>
            pMonsterCardRoleList = [.. Enumerable.Range(0, MonsterRows).Select(row => monsterCard.Read($"role{row}", 0))];
    }
}
