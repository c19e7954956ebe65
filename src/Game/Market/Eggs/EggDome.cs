using System.Numerics;

namespace Yunfan.Game;

/// <summary>Lets its children fall and tumble like balls in a round glass. They stay put once they have come to rest.</summary>
public sealed class EggDome : Component
{
    const float Step = 1 / 120f, Gravity = 1800, Keep = .99f, Stir = 5200, SettleTime = 2.5f, DegreesPerUnit = -1.2f;

    public float radius = 180, eggRadius = 36;

    Vector2[] places, before;
    float due, calmIn, time;

    /// <summary>A wheel at the bottom throws the eggs up.</summary>
    public bool IsStirred { get; set; }

    protected override void OnCreated()
    {
        // A spiral that fits into the glass; they fall from there before anybody sees them.
        places = [.. Node.Children.Select((_, i) => new Vector2(MathF.Cos(i * 2.4f), MathF.Sin(i * 2.4f)) * MathF.Sqrt(i) * eggRadius)];
        before = [.. places];
        for (float t = 0; t < SettleTime; t += Step) Move();
        Show();
    }

    protected override void OnFrame()
    {
        calmIn = IsStirred ? SettleTime : calmIn - Clock.Delta;
        if (calmIn <= 0) return;
        for (due += Math.Min(Clock.Delta, .1f); due >= Step; due -= Step) Move();
        Show();
    }

    /// <summary>Verlet steps: an egg's speed is the way that it came in the last step.</summary>
    void Move()
    {
        time += Step;
        for (int i = 0; i < places.Length; i++)
        {
            var force = new Vector2(0, -Gravity);
            if (IsStirred && places[i].Y < -radius / 3) force += new Vector2(MathF.Sin(time * 5 + i), 1) * Stir;
            (places[i], before[i]) = (places[i] + (places[i] - before[i]) * Keep + force * Step * Step, places[i]);
        }
        for (int i = 0; i < places.Length; i++)
        {
            for (int k = i + 1; k < places.Length; k++) PushApart(ref places[i], ref places[k]);
            if (places[i].Length() > radius - eggRadius) places[i] = Vector2.Normalize(places[i]) * (radius - eggRadius);
        }
    }

    void PushApart(ref Vector2 a, ref Vector2 b)
    {
        float distance = Vector2.Distance(a, b), overlap = 2 * eggRadius - distance;
        if (overlap <= 0 || distance == 0) return;
        var push = (a - b) / distance * overlap / 2;
        a += push;
        b -= push;
    }

    void Show()
    {
        for (int i = 0; i < places.Length; i++)
        {
            var egg = Node.Children[i];
            egg.LocalRotation += (places[i].X - egg.Box.AnchoredPosition.X) * DegreesPerUnit;
            egg.Box.AnchoredPosition = places[i];
        }
    }
}
