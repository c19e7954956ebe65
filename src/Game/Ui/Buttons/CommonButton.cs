using System.Numerics;

namespace Yunfan.Game;

/// <summary>A button whose words make room for a price; it is closed while the player's coins don't reach.</summary>
public sealed class CommonButton : Component
{
    static readonly Vector3 Up = new(0, 20, 0);

    public Label m_text, m_cost;
    public Image m_ico;
    public bool bEnableCoinJudgment = true;

    Vector3 originPos;

    protected override void OnCreated() => originPos = m_text.Node.LocalPosition;

    public void SetText(string text) => m_text.Text = text;

    public void SetCost(int cost)
    {
        Show(originPos + Up, true, "×" + cost);
        // Also opens again when the coins have come meanwhile.
        if (bEnableCoinJudgment && Get<Button>() is { } button)
            button.Interactable = UserDataModel.Instance.GetMoneyCountByType(MONEY_TYPE.Coin) >= cost;
    }

    public void ClearCost() => Show(originPos, false, "");

    void Show(Vector3 place, bool priced, string cost) => (m_text.Node.LocalPosition, m_ico.Node.Active, m_cost.Text) = (place, priced, cost);
}
