namespace Yunfan.Game;

/// <summary>Explains an item on the page that suits its kind.</summary>
public class ItemTipsUIManager : Proxy<ItemTipsUIManager>
{
    const int MountCar = 3004;

    public void Show(int itemId) => Show(BagConfig.Instance.GetConfig(itemId), false);

    public void Show(BasicVo vo, bool isShowGoGet)
    {
        var item = vo as ItemConfigVo;
        if (item is { subType: MountCar }) UIManager.Instance.OpenPage(nameof(RideCarTipsUI), vo);
        else if (item is { type: TableItemTypeEnum.CharacterCharActivation }) UIManager.Instance.OpenPage(nameof(PersonTipsUI), vo, isShowGoGet);
        else UIManager.Instance.OpenPage(nameof(ItemTipPanel), vo);
    }

    public void ShowPersonTips(int personId, bool isGetShow) =>
        UIManager.Instance.OpenPage(nameof(PersonTipsUI), TableDataManager.GetById<TablePerson>(personId), isGetShow);
}
