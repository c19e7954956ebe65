using System.Numerics;

namespace Yunfan.Game;

/// <summary>The light that flies when a hero enters or leaves a team. Its three effects are white and get the hero's colour.</summary>
public sealed class PersonUIEffectCtrl : Component
{
    const float FlightTime = .3f, FarBelow = -1200;

    public Node departure, trail, arrival;

    Tween flight;

    /// <summary>Without an end the light leaves the screen downwards.</summary>
    public void PlayLineAnim(int rank, Vector3 start, Vector3? end, Action arrived)
    {
        flight?.Complete();
        foreach (var light in Node.GetAllInChildren<Graphic>(inactive: true)) light.Color = Color.Parse($"element{rank}");
        Restart(departure, start);
        Restart(trail, start);
        flight = trail.MoveToWorld(end ?? new(0, FarBelow, 0), FlightTime).OnComplete(() =>
        {
            (flight, trail.Active) = (null, false);
            if (end is { } place) Restart(arrival, place);
            arrived();
        });
    }

    static void Restart(Node effect, Vector3 at)
    {
        (effect.Active, effect.Position) = (false, at);
        effect.Active = true;
    }
}
