namespace Yunfan.Game;

public class PersonFunctionUI2022View : UIViewBase
{
    // Who he is
    public HeroStand roleItem;
    public Image stage, podium, Icon_zhuzi, Icon_DingWei;
    public Label PersonName, StrengthValue;
    public MiscStars personStars;
    public PersonStyleInfo PersonStyleInfo;
    public ButtonScaler BtnReturn, btn_Last, btn_Next, Btn_Type1, Btn_Type2, MTElementEdgePanel;
    public Node UI_yingxiongshengji, UnLockSkillEffect;

    // What can be done with him
    public Node TopFuncBtnArea, Icon_Lock, Icon_UnLock, Btns, PeiYangRedPoint, starRedPoint, btnStarUp;
    public ButtonScaler Btn_Lock, Btn_Reset, Btn_Type3, Btn_Type4;
    public TabSelection TabSelect;

    // Levels
    public Node UplevelArea, UpLevelBtns, CostInfo, levelRedPoint, SumRedPoint;
    public Label LevelTip, PersonTitle, hp, attack, UpLevelTip, LifeTreeBtnTip, sumountCondition;
    public PersonSkillInfo PersonSkillInfo;
    public OwnedPrice BuildCostNum, BuildCostNum2;
    public ButtonScaler btn_UpLevel, btn_Surmount, btn_LifeTree, btn_AttributeDetail;

    // Stars
    public Node UpStarArea, MaxStarObj;
    public PersonUpStarSetData UpStarSetData;

    // What he wears
    public Node MiddleArea, Icon_Show, Icon_Hide, OneKeyEquipRedPoint, QiangHuaEffect;
    public Node RedPoint1, RedPoint2, RedPoint3, RedPoint4, RedPoint5, RedPoint6;
    public PersonEquipItem PersonEquipItem1, PersonEquipItem2, PersonEquipItem3, PersonEquipItem4, PersonEquipItem5, PersonEquipItem6;
    public WornSlot Ride, Equip;
    public ButtonScaler Btn_Show, btnQianghua, btn_OneKeyEquip, btn_OneKeyRemove;
    public Label QiangHuaLevel;
    public Animator animatorCtrl;
}
