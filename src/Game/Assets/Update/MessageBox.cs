namespace Yunfan.Game;

/// <summary>The dialog of the start screen, which must work before any content is there. Routines can wait for its end.</summary>
public sealed class MessageBox : IWait
{
    static readonly List<MessageBox> shown = [];
    Node node;

    public enum EventId { Ok = 0, No = 1 }

    public bool visible { get; private set; } = true;
    public bool isOk { get; private set; }
    /// <summary>No button was pressed: the dialog was closed because its question had answered itself.</summary>
    public bool isDropped { get; private set; }
    public Action<EventId> onComplete;
    public bool Ready => !visible;

    public static MessageBox Show(string title, string content, string ok = "确定", string no = "取消")
    {
        var box = new MessageBox { node = InitScene.Templates.Build("MessageBox") };
        box.node.Find("Panel/Title").Get<Label>().Text = title;
        box.node.Find("Panel/Content").Get<Label>().Text = content;
        box.Bind("Panel/Ok", ok, EventId.Ok);
        box.Bind("Panel/No", no, EventId.No);
        box.node.SetParent(InitScene.Screen);
        InitScene.Screen.Get<UpdateScreen>().buttonClear.Node.SetLast();      // it is needed most while a dialog tells of a failure
        shown.Add(box);
        return box;
    }

    void Bind(string path, string text, EventId id)
    {
        var button = node.Find(path);
        button.Find("Text").Get<Label>().Text = text;
        button.Get<Button>().Clicked += () =>
        {
            if (!visible) return;
            isOk = id == EventId.Ok;
            Hide();
            onComplete?.Invoke(id);
        };
    }

    void Hide()
    {
        visible = false;
        shown.Remove(this);
        node.Destroy();
    }

    /// <summary>Closes all dialogs without an answer.</summary>
    public static void CloseAll()
    {
        foreach (var box in shown.ToArray()) box.Drop();
    }

    public void Drop()
    {
        isDropped = true;
        Hide();
    }
}
