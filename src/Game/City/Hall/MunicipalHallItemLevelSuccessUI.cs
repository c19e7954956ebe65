namespace Yunfan.Game;

public class MunicipalHallItemLevelSuccessUIView : UIViewBase
{
    public ButtonScaler bgReturn;
    public Label curLv, targetLv, activateText, curEarning, targetEarning;
    public Node Window;
}

/// <summary>
/// What a department has gained: by a function's new level (the function and the level), or by its members (0, then stars before and after,
/// bonus before and after).
/// </summary>
public class MunicipalHallItemLevelSuccessUI : UIPageRelateView<MunicipalHallItemLevelSuccessUIView>
{
    const float Height = 360, HeightForMembers = 280;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bgReturn);
        int function = args.Arg<int>(0);
        view.activateText.Node.Parent.Active = function > 0;
        view.Window.Box.Height = function > 0 ? Height : HeightForMembers;
        if (function > 0) ShowFunction(function, args.Arg<int>(1));
        else ShowMembers(args.Arg<int>(1), args.Arg<int>(2), args.Arg<int>(3), args.Arg<int>(4));
    }

    void ShowFunction(int function, int level)
    {
        if (RowOf(level - 1) is not { } before || RowOf(level) is not { } now) return;
        var value = $"<color=#01FF19>{MunicipalHallModel.ValueOf(function)}</color>";
        view.activateText.Text = $"激活条件:{ChineseOf(before.systemName)}({value}/{before.condition})";
        var (oldBonus, bonus) = ($"当前加成 {before.curBonus * .01:0.##}%", $"{now.curBonus * .01:0.##}%");
        Show(string.Format(before.systemName, level - 1), $"Lv.{level}", oldBonus, bonus);

        TableMunicipalHallPropLevel RowOf(int at) => MunicipalHallModel.Instance.GetMunicipaSectionBounData(function, at, false);
    }

    void ShowMembers(int starsBefore, int stars, int bonusBefore, int bonus) =>
        Show($"总星级LV.{starsBefore}", $"{stars}", $"收益:{bonusBefore}%", $"{bonus}%");

    void Show(string curLv, string targetLv, string curEarning, string targetEarning) =>
        (view.curLv.Text, view.targetLv.Text, view.curEarning.Text, view.targetEarning.Text) = (curLv, targetLv, curEarning, targetEarning);

    /// <summary>The name alone, without numbers and places for them.</summary>
    static string ChineseOf(string text) => string.Concat(text.Where(static c => c is >= '\u4e00' and <= '\u9fa5'));
}
