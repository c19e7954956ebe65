namespace Yunfan.Game;

/// <summary>The parts of an earning place: its bar, and what rises from it when it is full. Their owner moves them.</summary>
public sealed class AddMoneyProgressAnim : Component
{
    public float timer = 10;
    public Image _Bar;
    public AddMoneyAnim _anim;
    public Node _effect;
}
