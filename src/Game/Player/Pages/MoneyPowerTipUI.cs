namespace Yunfan.Game;

/// <summary>The player's wealth has changed. It is shown as the fighting power is, in the short form of money. Only testers open it.</summary>
public class MoneyPowerTipUI : CombatPowerTipUI
{
    protected override string TextOf(long amount) => TextUtil.numberToString(amount, "f2");
}
