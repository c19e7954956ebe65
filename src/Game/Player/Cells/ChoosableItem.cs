namespace Yunfan.Game;

/// <summary>A stack of which the player chooses a part: a touch takes one more, the knob one less, and holding either goes on by itself.</summary>
public sealed class ChoosableItem : BasePropItem
{
    const float StepTime = .1f;
    const int BigStep = 10;

    /// <summary>The icon itself; it adds.</summary>
    public ButtonScaler btnItem;
    public ButtonScaler btnSub;
    public Node mask;

    ItemChoice choice;
    Action changed;
    int held;
    float heldTime;

    /// <summary>The action hears of every change.</summary>
    public void SetData(ItemVo stack, ItemChoice from, ScrollRect list, Action onChange)
    {
        base.SetData(stack);
        (choice, changed, held) = (from, onChange, 0);
        Bind(btnItem, 1, list);
        Bind(btnSub, -1, list);
        ShowChoice();
    }

    void Bind(ButtonScaler button, int direction, ScrollRect list)
    {
        (button.baseScrollRect, button._longPressAutoUp) = (list, false);
        button.onClick = () => Step(direction);
        button.onLongPress = () => (held, heldTime) = (direction, 0);
        button.onPointerUpEvent = button.onPointerExitEvent = _ => held = 0;
    }

    void ShowChoice()
    {
        int count = choice[_itemVo];
        SetNumText($"{NumberUtil.NumberToString(count, -1, "f2")}/{NumberUtil.NumberToString(_itemVo.num, -1, "f2")}");
        mask.Active = btnSub.Node.Active = count > 0;
    }

    void Step(int by)
    {
        int before = choice[_itemVo];
        choice[_itemVo] = before + by;
        if (choice[_itemVo] == before)
        {
            held = 0;
            if (by > 0) TipsUIManager.Instance.Show("已经选择最大");
            return;
        }
        // A finger that still holds it, or taps once too often, need not be told that this is all.
        if (choice[_itemVo] >= _itemVo.num)
        {
            held = 0;
            btnItem.Rest(btnItem._clickCD);
        }
        ShowChoice();
        changed();
    }

    protected override void OnFrame()
    {
        if (held == 0 || (heldTime += Clock.Delta) < StepTime) return;
        heldTime = 0;
        // Small stacks, and the first few of large ones, go one by one.
        Step(held * (_itemVo.num > BigStep && choice[_itemVo] > BigStep ? BigStep : 1));
    }
}
