using System.Collections;

namespace Yunfan.Game;

/// <summary>
/// Short notices: a line of text that floats up, stays a moment and fades. It also opens the pages that show what the player got.
/// </summary>
public class TipsUIManager : Proxy<TipsUIManager>
{
    public void Show(string content) => ShowTips(content);

    public void ShowTips(string content) => UIManager.Instance.OpenPage(nameof(ToastTipUI), content,
        GameStageManager.CheckStage(EGameState.MatchThree) ? ToastTipUI.E_Style.mtStyle : ToastTipUI.E_Style.defaultStyle);

    /// <summary>Shows an entry of the word table.</summary>
    public void ShowWordsById(int id, params object[] args) => ShowTips(WordConfig.GetText(id, args));
    public void ShowWordsById(string id, params object[] args) => ShowTips(WordConfig.GetText(id, args));

    public void ShowGift(int giftId) => UIManager.Instance.OpenPage(nameof(GiftTipUI), giftId);

    /// <summary>Shows items that the player got, one list after another.</summary>
    public void ShowAwardPageUI(List<ItemInfo> itemInfos, bool showExp = false) =>
        UIManager.Instance.OpenPage(nameof(CommonItemRewardUI), itemInfos, showExp);

    /// <summary>Lets a changed earning speed roll to its new value.</summary>
    public void ShowSystemValueChange(E_SystemID systemID, long curVal, long dstVal)
    {
        if (curVal != dstVal && systemID is (E_SystemID.EarnMoney or E_SystemID.PersonValue))
            ShowNews(nameof(CombatMakeMoneyTipUI), curVal, dstVal);
    }

    /// <summary>Opens a page that tells what has changed. What a battle brings comes with its last move: it waits for the result page.</summary>
    public void ShowNews(string page, params object[] args) => Routines.Start(null, ShowAfterBattle(page, args));

    /// <summary>A replay, or a battle without a connection, may be left without a result.</summary>
    static IEnumerator ShowAfterBattle(string page, object[] args)
    {
        var pages = UIManager.Instance;
        while (pages.isOpenPage(nameof(MatchThreeUI)) && !pages.isOpenPage(nameof(MatchThreeResultUI))) yield return null;
        pages.OpenPage(page, args);
    }

    /// <summary>Explains a currency that the player has touched, in a notice like any other.</summary>
    public void ShowPanel(string value, System.Numerics.Vector2 pos)
    {
        if (!string.IsNullOrEmpty(value)) Show(value);
    }
}
