namespace Yunfan.Game;

public class PvpBuyUIView : UIViewBase
{
    public ButtonScaler BtnClose, bg_return, btnOk, btnCancel;
    public Label residueCount, price;
}

/// <summary>Sells one more challenge.</summary>
public class PvpBuyUI : UIPageRelateView<PvpBuyUIView>
{
    const int NoPurchasesWord = 10200015, EnoughWord = 50000502;

    static PvpArenaConfig Arena => PvpArenaConfig.Instance;

    public override void OnShow(object[] args)
    {
        CloseBy(view.BtnClose, view.bg_return, view.btnCancel);
        view.btnOk.onClick = Buy;
        view.price.Text = $"{ArenaRules.FightPrice}";
        Listen(EventName.EVENT_PVPARENA_BUYROOMNUM_CALLBACK, () => UIManager.Instance.ClosePage(ID));
        Listen(EventName.EVENT_PVPARENA_BASEDATA_CALLBACK, ShowCount);
        ShowCount();
    }

    void ShowCount()
    {
        view.residueCount.Text = $"剩余:{Arena.dayResidueCount}次";
        view.btnOk.AvailableAtPrice(!Arena.IsFightCountFull && Arena.dayResidueCount > 0, (MoneyItems.Diamonds, ArenaRules.FightPrice));
    }

    static void Buy()
    {
        if (UserDataModel.Instance.Gold < ArenaRules.FightPrice) TipsUIManager.Instance.ShowWordsById(WordIds.TooFewDiamonds);
        else if (Arena.IsFightCountFull) TipsUIManager.Instance.ShowWordsById(EnoughWord);
        else if (Arena.dayResidueCount < 1) TipsUIManager.Instance.ShowWordsById(NoPurchasesWord);
        else PvpArenaSystem.Instance.SendArenaBuyFightCount();
    }
}
