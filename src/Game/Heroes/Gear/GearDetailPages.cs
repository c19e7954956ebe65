namespace Yunfan.Game;

public class GearDetailView : UIViewBase
{
    public ButtonScaler bg_return, btnClose, btn_lock, btn_Unlock, btn_SecondAttribute, btn_Qianghua, btn_Recast;
    public Image TopBg;
    public PersonEquipInfo PersonEquipInfo;
    public Label Name, Score, SecondAttributeTip, UnLockSkillTip, Desc;
    public EquipAttributeItem EquipAttributeItem1, EquipAttributeItem2, SecondAttributeItem, SecondAttributeItem2;
    public SecondAttributePreviewPanel SecondAttributePreviewPanel;
    public PersonEquipSkillDetailItem PersonEquipSkillDetailItem;
    public Node DiamondIcon, SecondAttributeHeading, SecondAttributeUnLockTip, SecondAttribute, SkillHeading, SkillkilUnLockTip;
    public Flow Sections;
    public Box Window;
}

/// <summary>All about one piece of gear, and the ways to strengthen and recast it.</summary>
public abstract class GearDetailPage<TView> : UIPageRelateView<TView> where TView : GearDetailView, new()
{
    /// <summary>The height of the title above the sections and of the buttons below them.</summary>
    const float Margins = 316;

    protected OwnedGear gear;

    public override bool IsCanOpen(object[] args) => OwnedGear.Of(args) != null;

    public override void OnShow(object[] args)
    {
        gear = OwnedGear.Of(args);
        CloseBy(view.bg_return, view.btnClose);
        view.btn_SecondAttribute.onClick = () => view.SecondAttributePreviewPanel.SetData(gear.Row);
        view.btn_lock.onClick = () => PersonSystem.Instance.SendLockEquip2022(gear.HeroId, gear.Slot, false, gear.ItemId);
        view.btn_Unlock.onClick = () => PersonSystem.Instance.SendLockEquip2022(gear.HeroId, gear.Slot, true, gear.ItemId);
        view.btn_Qianghua.onClick = () => GoOnTo(nameof(PersonEquipUpLevelFunc2022));
        view.btn_Recast.onClick = Recast;
        view.btn_Recast.Node.Active = gear.Row.OpenRecastLevel >= 0;
        Listen(EventName.EVENT_PERSON_LOCKEQUIP2022, _ => ShowLock());
        Listen(EventName.EVENT_ITEM_LOCKEQUIP2022, _ => ShowLock());
        // The player may have come here from changing, strengthening or recasting it before the server's answer.
        Listen(EventName.EVENT_PERSON_ADDEQUIP2022, _ => UIManager.Instance.ClosePage(ID));
        Listen(EventName.EVENT_PERSON_UPLEVEL_EQUIP2022, _ => ShowGrowth());
        Listen(EventName.EVENT_ITEM_EQUIP_UPLEVEL2022, _ => ShowGrowth());
        Listen(EventName.EVENT_PERSON_UPDATE_RECAST2022, _ => ShowGrowth());
        Listen(EventName.EVENT_ITEM_UPDATE_RECAST2022, _ => ShowGrowth());

        view.TopBg.Sprite = SpriteManager.GetPersonEquip2022Icon($"BG_EquipTitle_{gear.Item.rank}");
        view.DiamondIcon.Active = gear.Item.rank == (int)TableItemRankEnum.super;
        view.Name.Text = gear.Item.Config.name;
        view.Desc.Text = gear.Item.Config.des;
        ShowGrowth();
    }

    void ShowGrowth()
    {
        view.btn_Recast.Available = gear.Data.level >= GearRules.RecastLevel;
        view.Score.Text = gear.Data.score.ToString();
        EquipAttributeItem.ShowAll(GearRules.MainAttributes(gear.Template, gear.Data.level), view.EquipAttributeItem1, view.EquipAttributeItem2);
        ShowLock();
        ShowSecondAttributes();
        ShowSkill();
        view.Window.FitAround(view.Sections, Margins);
    }

    void ShowLock()
    {
        view.PersonEquipInfo.SetData(gear.Item);
        view.btn_lock.Node.Active = gear.Data.isLock;
        view.btn_Unlock.Node.Active = !gear.Data.isLock;
    }

    void ShowSecondAttributes()
    {
        var attributes = gear.Data._EffectSecondAttributeVo;
        bool canHave = gear.Row.OpenSecondAttributeLevel >= 0;
        view.SecondAttributeHeading.Active = canHave;
        view.SecondAttribute.Active = canHave && attributes.Count > 0;
        view.SecondAttributeUnLockTip.Active = canHave && attributes.Count == 0;
        view.SecondAttributeTip.Text = $"强化等级+{gear.Row.OpenSecondAttributeLevel}解锁副属性";
        EquipAttributeItem.ShowAll(attributes, view.SecondAttributeItem, view.SecondAttributeItem2);
    }

    void ShowSkill()
    {
        bool canHave = gear.Row.OpenSkillLevel >= 0;
        view.SkillHeading.Active = canHave;
        view.SkillkilUnLockTip.Active = canHave && gear.Data._EffectSkillVo.Count == 0;
        view.UnLockSkillTip.Text = $"强化等级+{gear.Row.OpenSkillLevel}解锁装备技能";
        view.PersonEquipSkillDetailItem.ShowFirst(canHave ? gear.Data._EffectSkillVo : []);
    }

    void Recast()
    {
        if (gear.Data.level < GearRules.RecastLevel) TipsUIManager.Instance.Show($"装备达到{GearRules.RecastLevel}级开启重铸");
        else GoOnTo(nameof(PersonEquipRecast2022));
    }

    void GoOnTo(string page)
    {
        UIManager.Instance.ClosePage(ID);
        UIManager.Instance.OpenPage(page, gear.Item, gear.Wearer);
    }
}

public class PersonEquipDetailUI2022View : GearDetailView
{
    public ButtonScaler btn_Change, btn_Remove;
    public Node ChangeRedPoint;
}

/// <summary>Gear on a hero. Opened with the item and its wearer.</summary>
public class PersonEquipDetailUI2022 : GearDetailPage<PersonEquipDetailUI2022View>
{
    public override bool IsCanOpen(object[] args) => OwnedGear.Of(args) is { IsWorn: true };

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        view.ChangeRedPoint.Active = PersonModel.Instance.GetIsHaveEquip2022RedPoint(gear.Wearer, gear.Data.objectPos);
        view.btn_Change.onClick = Change;
        view.btn_Remove.onClick = Remove;
    }

    void Change()
    {
        UIManager.Instance.OpenPage(nameof(PersonChangeEquip2022), gear.Wearer, gear.Data.objectPos);
        UIManager.Instance.ClosePage(ID);
    }

    void Remove()
    {
        PersonSystem.Instance.SendRemoveEquip2022(gear.HeroId, gear.Slot);
        UIManager.Instance.ClosePage(ID);
    }
}

public class ItemEquipDetailUI2022View : GearDetailView
{
    public ButtonScaler btn_GoUse;
}

/// <summary>Gear in the bag. Opened with the item.</summary>
public class ItemEquipDetailUI2022 : GearDetailPage<ItemEquipDetailUI2022View>
{
    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        view.btn_GoUse.onClick = static () => JumpManager.Instance.Jump((int)JumpManager.E_JumpType.PersonUI);
    }
}
