namespace Yunfan.Game;

/// <summary>One entry of a list of materials: a hero, or an item that stands in for one.</summary>
/// <param name="num">Written from 2 on.</param>
public sealed record PersonStarMaterialVo(PersonVo personVo, PersonStarItemVo itemVo = null, int num = 0);

/// <summary>A card that can be ticked: as material for a star, for recycling, for a voyage or a challenge.</summary>
public class PersonStarUpItemNew : BasePersonItem
{
    public Node personObj, objSelect, _LifeTreeMask, _LiftTreeItemObj;
    public CardItemFace itemObj;
    /// <summary>Lies over a hero who is not free, says why, and offers to free him.</summary>
    public ButtonScaler module;
    public ButtonScaler _personGet;
    public Label modulelText, num, _LiftTreeItemNum;

    public bool isSelect { get; private set; }
    public PersonStarItemVo itemVo { get; private set; }

    public PersonVo personVo => personObj.Active ? pPersonData : null;

    public void SetSelect(bool selected) => objSelect.Active = isSelect = selected;
    public void Toggle() => SetSelect(!isSelect);

    public override void SetData(PersonVo hero, int depth = 0, bool smallModel = true)
    {
        ShowOnly(personObj);
        base.SetData(hero);
    }

    public void SetDataMaterial(PersonStarMaterialVo material, int depth = 0)
    {
        if (material.personVo != null) SetDataRecy(material.personVo);
        else
        {
            ShowOnly(itemObj.Node);
            itemVo = material.itemVo;
            itemObj.SetData(itemVo.itemId);
        }
        num.Text = material.num > 1 ? $"×{material.num}" : "";
    }

    public void SetDataRecy(PersonVo hero, int depth = 0)
    {
        SetData(hero);
        string whyNotFree = PersonModel.Instance.WhyNotFree(hero);
        module.Node.Active = whyNotFree != null;
        modulelText.Text = whyNotFree ?? "";
        module.onClick = () =>
        {
            if (hero.tradePortTaskId != 0) TipsUIManager.Instance.Show("该勇士在贸易任务中");
            else if (hero.isLock || PersonModel.Instance.isInFightList(hero.id) || hero.IsLifeTreePos())
                UIManager.Instance.OpenPage(nameof(PersonUnlockRemoveQueueUI2022), hero);
            else NWorldModel.Instance.GetPersonCanFightUp(hero.id);
        };
    }

    public void SetDataTradePort(PersonVo hero)
    {
        SetData(hero);
        SetSelect(hero.tradePortTaskId != 0);
    }

    /// <summary>In the life tree's atlas: dark for a hero whom the player never had, with the count of what waits to be fetched.</summary>
    public void SetLifeTreeData(bool activated, int itemCount)
    {
        _LifeTreeMask.Active = !activated;
        _LiftTreeItemObj.Active = itemCount != 0;
        _LiftTreeItemNum.Text = itemCount.ToString();
    }

    /// <summary>Makes the card the way to more of an item.</summary>
    public void SetPersonGet(int itemId)
    {
        ShowOnly(_personGet.Node);
        SetSelect(false);
        _personGet.onClick = () =>
        {
            if (itemId != 0) AccessUI.Open(itemId);
        };
    }

    void ShowOnly(Node face)
    {
        foreach (var part in (ReadOnlySpan<Node>)[personObj, itemObj.Node, _personGet.Node, module.Node]) part.Active = part == face;
        (itemVo, num.Text) = (null, "");
    }
}
