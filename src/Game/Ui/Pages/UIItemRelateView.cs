namespace Yunfan.Game;

/// <summary>An item with its widgets in a view class.</summary>
public class UIItemRelateView<T> : UIItem where T : UIViewBase, new()
{
    public T view;

    protected internal override Type ViewType => typeof(T);

    public override void OnInit()
    {
        view = new();
        view.InjectBinder(uiBinder);
    }
}
