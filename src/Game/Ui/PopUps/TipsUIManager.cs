namespace Yunfan.Game;

/// <summary>Short notices: a line of text that floats up, stays a moment and fades.</summary>
public class TipsUIManager : Proxy<TipsUIManager>
{
    public void Show(string content) => ShowTips(content);

    public void ShowTips(string content) => UIManager.Instance.OpenPage(nameof(ToastTipUI), content,
        GameStageManager.CheckStage(EGameState.MatchThree) ? ToastTipUI.E_Style.mtStyle : ToastTipUI.E_Style.defaultStyle);
}
