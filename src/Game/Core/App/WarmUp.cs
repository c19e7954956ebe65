using System.Runtime.CompilerServices;

namespace Yunfan.Game;

/// <summary>
/// What is slow only the first time is done on other threads while the window opens. Nobody waits for it here: each of these is made once,
/// and whoever needs it sooner waits for that one.
/// </summary>
public static class WarmUp
{
    public static void Start()
    {
        Task.Run(static () => Prepare(typeof(MessageText)));
        Task.Run(static () =>
        {
            LayoutNames.Add();
            Label.FindFonts();
            Prepare(typeof(PageClasses));
        });
    }

    static void Prepare(Type type) => RuntimeHelpers.RunClassConstructor(type.TypeHandle);
}
