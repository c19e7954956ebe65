namespace Yunfan.Game;

/// <summary>The start screen. It is made of what the program itself carries, since no content is open yet.</summary>
public static class InitScene
{
    /// <summary>The layouts of the start screen.</summary>
    public static LayoutLibrary Templates => field ??= Read();

    /// <summary>What dialogs stand on.</summary>
    public static Node Screen { get; private set; }

    /// <summary>Shows the start screen and begins the way into the game.</summary>
    public static void Show()
    {
        LayoutNames.Add();      // fails when a library is missing; a scene would only log that, and the window stay empty
        Scene.Build = (name, root) => name == GlobalConfig.InitSceneName ? Build(root) : GameScenes.Build(name, root);
        Scene.Load(GlobalConfig.InitSceneName);
    }

    static bool Build(Node root)
    {
        root.AddBox();
        Screen = Templates.Build("StartScreen");
        Screen.Get<Updater>().listener = Screen.Get<UpdateScreen>();
        Screen.SetParent(root);
        Fit();
        Engine.Screen.Resized -= Fit;
        Engine.Screen.Resized += Fit;
        return true;
    }

    /// <summary>A dialog may wait here for long, and the player change the window's shape meanwhile.</summary>
    static void Fit()
    {
        if (!Screen) return;
        var (width, height) = UICameraCtrl.GetWillScreenSize();
        Screen.Parent.Box.Size = new(width, height);
        Screen.Get<Camera>().OrthographicSize = height / 2f;
    }

    static LayoutLibrary Read()
    {
        LayoutNames.Add();
        using var reader = new StreamReader(typeof(InitScene).Assembly.GetManifestResourceStream("Init.layout")!);
        var library = new LayoutLibrary();
        library.Add(reader.ReadToEnd(), "Init.layout");
        return library;
    }
}
