namespace Yunfan.Game;

public class PersonEquipRecast2022View : UIViewBase
{
    public ButtonScaler bg_return, btn_Close, btn_ProfitAddDetail, btn_Lock, btn_UnLock, btn_Recast, btn_Save, btn_SecondAttribute, btn_SkillShow;
    public PersonEquipInfo PersonEquipInfo1;
    public Label EquipName1;
    public EquipAttributeItem item1, item2, CurSecondAttribute1, CurSecondAttribute2, NextSecondAttribute1, NextSecondAttribute2;
    public PersonEquipSkillDetailItem CurPersonEquipSkillDetailItem, NextPersonEquipSkillDetailItem;
    public SecondAttributePreviewPanel SecondAttributePreviewPanel;
    public OwnedPrice Cost1, Cost2, Cost3;
    public Node NextSkillInfo, renwushengxing_02;
}

/// <summary>
/// Rolls new secondary attributes and a new skill for a piece of gear. The result waits beside the current values until it is saved or
/// rolled over. Opened with the item and, for worn gear, its wearer.
/// </summary>
public class PersonEquipRecast2022 : UIPageRelateView<PersonEquipRecast2022View>
{
    const int Help = 10;
    const float EffectScale = 1.75f;

    enum Request { None, Recast, Save }

    OwnedGear gear;
    Request waitsFor;

    List<(int Item, long Count)> Cost => GearRules.RecastCost(gear.Template, gear.Data.isLockSkill);

    public override bool IsCanOpen(object[] args) => OwnedGear.Of(args) != null;

    public override void OnShow(object[] args)
    {
        gear = OwnedGear.Of(args);
        CloseBy(view.bg_return, view.btn_Close);
        view.btn_ProfitAddDetail.onClick = static () => GrowthPages.OpenHelp(Help);
        view.btn_SecondAttribute.onClick = () => view.SecondAttributePreviewPanel.SetData(gear.Row);
        view.btn_SkillShow.onClick = () => UIManager.Instance.OpenPage(nameof(PersonEquipSkillsShow2022), gear.Row);
        view.btn_Lock.onClick = () => PersonSystem.Instance.SendLockEquipSkill2022(gear.HeroId, gear.Slot, false, gear.ItemId);
        view.btn_UnLock.onClick = () => PersonSystem.Instance.SendLockEquipSkill2022(gear.HeroId, gear.Slot, true, gear.ItemId);
        view.btn_Recast.onClick = OnClickRecast;
        view.btn_Save.onClick = OnClickSave;
        Listen(EventName.EVENT_PERSON_ADDEQUIP2022, _ => UIManager.Instance.ClosePage(ID));
        Listen(EventName.EVENT_PERSON_UPDATE_RECAST2022, hero => OnAnswer(hero == gear.HeroId));
        Listen(EventName.EVENT_ITEM_UPDATE_RECAST2022, item => OnAnswer(item == gear.ItemId));
        view.EquipName1.Text = gear.Item.Config.name;
        view.PersonEquipInfo1.SetData(gear.Item);
        EquipAttributeItem.ShowAll(GearRules.MainAttributes(gear.Template, gear.Data.level), view.item1, view.item2);
        SetRecastAttributeData();
        RestButtons();
    }

    /// <summary>One comes to lie where another was: the second half of a double tap would save a result unseen, or pay for another.</summary>
    void RestButtons()
    {
        const float TimeToLook = .6f;
        view.btn_Save.Rest(TimeToLook);
        view.btn_Recast.Rest(TimeToLook);
    }

    void SetRecastAttributeData()
    {
        var data = gear.Data;
        bool hasSkill = data._EffectSkillVo.Count > 0;
        EquipAttributeItem.ShowAll(data._EffectSecondAttributeVo, view.CurSecondAttribute1, view.CurSecondAttribute2);
        view.CurPersonEquipSkillDetailItem.ShowFirst(data._EffectSkillVo);
        view.btn_Lock.Node.Active = hasSkill && data.isLockSkill;
        view.btn_UnLock.Node.Active = hasSkill && !data.isLockSkill;

        EquipAttributeItem[] results = [view.NextSecondAttribute1, view.NextSecondAttribute2];
        EquipAttributeItem.ShowAll(data._NotEffectSecondAttributeVo, results);
        for (int i = data._NotEffectSecondAttributeVo.Count; i < Math.Min(results.Length, data._EffectSecondAttributeVo.Count); i++)
            results[i].SetUnknown($"随机属性{i + 1}");
        view.NextPersonEquipSkillDetailItem.ShowFirst(data._NotEffectSkillVo);
        view.NextSkillInfo.Active = hasSkill && data._NotEffectSkillVo.Count == 0;
        view.btn_Save.Node.Active = data.HasRecastResult;
        OwnedPrice.ShowAll(Cost, view.Cost1, view.Cost2, view.Cost3);
        view.btn_Recast.AvailableAtPrice(Cost);
    }

    void OnClickRecast()
    {
        if (!OwnedPrice.CanPayOrShowSource(Cost)) return;
        waitsFor = Request.Recast;
        PersonSystem.Instance.SendEquipRecast2022(gear.HeroId, gear.Slot, gear.ItemId);
        gear.Data.recast = ProtocolHandler.GetInstance().LastRequest;
    }

    void OnClickSave()
    {
        if (ProtocolHandler.GetInstance().IsAwaiting(gear.Data.recast)) return;      // it would save the next result, unseen
        waitsFor = Request.Save;
        PersonSystem.Instance.SendConfirmEquipRecast2022(gear.HeroId, gear.Slot, true, gear.ItemId);
    }

    /// <summary>The effect plays over the result after a recast, and mirrored over the current values after a save.</summary>
    void OnAnswer(bool isAboutThisGear)
    {
        if (!isAboutThisGear) return;
        if (waitsFor != Request.None)
        {
            view.renwushengxing_02.LocalScale = new(waitsFor == Request.Save ? -EffectScale : EffectScale, EffectScale, EffectScale);
            view.renwushengxing_02.PlayAgain();
            RestButtons();
        }
        waitsFor = Request.None;
        SetRecastAttributeData();
    }
}
