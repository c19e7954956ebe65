namespace Yunfan.Game;

/// <summary>Makes one button of the plain buttons that lie on it: for areas that are no rectangle.</summary>
public sealed class CustomAreaButtonScaler : ButtonScaler
{
    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var button in Node.GetAllInChildren<Button>()) button.Clicked += () => onClick?.Invoke();
    }
}
