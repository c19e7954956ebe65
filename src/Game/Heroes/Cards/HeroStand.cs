using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// Where a hero stands in full on a page, with his feet at the node's place. The figure is a part of the page like any other, so that
/// what the layout puts after it lies in front of it.
/// </summary>
public sealed class HeroStand : Component
{
    TablePerson shown;
    OfficeBossAnimCtrl body;

    public void Show(TablePerson hero)
    {
        if (hero == shown) return;
        shown = hero;
        Node.DestroyChildren();
        var figure = UILayouts.Build(hero.modelBigResID, "");
        figure.SetParent(Node);
        StrParser.ParseStrToVector2(hero.bigRolePos, '|', out var place);
        (figure.LocalPosition, figure.LocalScale) = (new(place, 0), new Vector3(hero.bigRoleScale));
        body = figure.GetInChildren<Animator>(inactive: true).Node.Add<OfficeBossAnimCtrl>();
    }

    public void Cheer()
    {
        if (body && !body.isDance) body.PlayDanceAnim();
    }

    /// <summary>The sound of a story's first line, with which a hero greets the player; 0 for none.</summary>
    public static int VoiceOf(int storyId) =>
        storyId < 1 ? 0 : TableDataManager.GetAll<TableStoryDialog>().Find(line => line.id == storyId)?.playSoundRes ?? 0;
}
