using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.ContentBuild;

/// <summary>Takes a picture of a page layout or another template as it stands in the built content, before any code fills it.</summary>
public static class TemplateShot
{
    const int Frames = 30;

    public static int Take(Folders folders, string[] templates)
    {
        Assets.basePath = folders.Output + Path.DirectorySeparatorChar;
        var manifest = Assets.Initialize();
        while (!manifest.isDone) Loop.Step(1 / 60f);
        Assets.AddSearchPath("Assets/HotUpdateResources");
        AssetSystem.LoadLayouts();

        Screen.Resize(720, 1280);
        var stage = new Node("Stage", Scene.Keep);
        stage.AddBox().Size = Screen.Size;
        new Node("Camera", Scene.Keep).Add<Camera>().Root = stage;
        var shots = Directory.CreateDirectory(Path.Combine(folders.Root, "artifacts", "sheets")).FullName;
        foreach (var name in templates)
        {
            if (AssetSystem.Layouts.Build(name) is not { } node)
            {
                Console.Error.WriteLine($"There is no template {name}");
                return 1;
            }
            node.SetParent(stage);
            for (int i = 0; i < Frames; i++) Loop.Step(1 / 60f);
            Pointer.Picture.Take();
            var path = Path.Combine(shots, name + ".png");
            Pointer.Picture.Paint(Color.Parse("#7FB2C9")).Save(path);
            Console.WriteLine(path);
            node.Destroy();
        }
        return 0;
    }
}
