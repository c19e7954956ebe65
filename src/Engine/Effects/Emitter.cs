using System.Numerics;

namespace Yunfan.Engine;

/// <summary>
/// Throws small pictures about: sparks, smoke, coins, confetti. It begins anew whenever its node becomes active. All numbers with two
/// values are chosen between them for each particle; lists are values over a particle's life, evenly spaced.
/// </summary>
public sealed class Emitter : Graphic
{
    const int Most = 400;

    // ---- When ----

    /// <summary>How many come at once, and how many more a second.</summary>
    public int Burst;
    public float Rate;
    /// <summary>Seconds before the first ones, and seconds over which they come.</summary>
    public float Delay, Time = .1f;
    /// <summary>Begins again after its time.</summary>
    public bool Loop;
    /// <summary>Has been running for a while already when it appears.</summary>
    public bool Warm;
    /// <summary>Keeps its speed whatever the game's.</summary>
    public bool Unscaled;

    // ---- Where to ----

    public Vector2 Life = new(.5f, .8f);
    /// <summary>They begin anywhere in a rectangle of this size.</summary>
    public Vector2 Area;
    /// <summary>They begin this far from the middle, and their direction counts from there outwards.</summary>
    public float Ring;
    /// <summary>Units a second, and degrees counter-clockwise from the right.</summary>
    public Vector2 Speed = new(100, 200), Angle = new(0, 360);
    /// <summary>Units a second, gained every second.</summary>
    public Vector2 Gravity;
    /// <summary>The part of its speed that a particle loses in a second.</summary>
    public float Drag;
    /// <summary>Stay behind when the emitter moves.</summary>
    public bool World;

    // ---- Look ----

    public Sprite[] Sprites = [];
    public Vector2 Size = new(20, 30);
    /// <summary>Degrees at the start, and degrees a second.</summary>
    public Vector2 Turn, Spin;
    /// <summary>Turns a second around the upright axis, like coins and paper.</summary>
    public float Tumble;
    /// <summary>Points along its way, and grows longer by this part of its speed.</summary>
    public bool Along;
    public float Stretch;
    public float[] Sizes = [1];
    public float[] Fade = [1, 1, 0];
    public Color[] Colors = [];
    /// <summary>Each particle has one of these.</summary>
    public Color[] Tints = [];
    /// <summary>Adds its light to what lies below.</summary>
    public bool Glowing;

    struct Particle
    {
        public Vector2 Place, Speed;
        public float Age, Life, Size, Turn, Spin, Phase;
        public int Look;
        public Color Tint;
    }

    Particle[] particles = [];
    readonly Random chance = new();
    float time, owed;
    bool burst;

    /// <summary>Particles in the air.</summary>
    public int Count { get; private set; }

    /// <summary>Seconds until the last particle is gone; 0 when it never ends.</summary>
    public float Duration => Loop ? 0 : Delay + Time + Life.Y;

    public Emitter() => RaycastTarget = false;

    /// <summary>Takes away what is in the air and begins anew.</summary>
    public void Restart()
    {
        (Count, time, owed, burst) = (0, -Delay, 0, false);
        if (!Warm) return;
        float step = Life.Y / 20;
        for (int i = 0; i < 20; i++) Move(step);
    }

    protected override void OnActivated()
    {
        if (Glowing) Material ??= Material.Glowing;
        int room = Math.Min(Most, (int)(Burst * (Loop ? MathF.Ceiling(Life.Y / MathF.Max(Time, .02f)) : 1) + Rate * Life.Y) + 2);
        if (particles.Length < room) particles = new Particle[room];
        Restart();
    }

    protected override void OnFrame() => Move(Unscaled ? Clock.RealDelta : Clock.Delta);

    void Move(float step)
    {
        float keep = MathF.Max(0, 1 - Drag * step);
        for (int i = 0; i < Count; i++)
        {
            ref var p = ref particles[i];
            p.Age += step;
            if (p.Age >= p.Life)
            {
                p = particles[--Count];
                i--;
                continue;
            }
            p.Speed = (p.Speed + Gravity * step) * keep;
            p.Place += p.Speed * step;
            p.Turn += p.Spin * step;
        }
        float before = time;
        time += step;
        if (time < 0 || (!Loop && before >= Time)) return;
        if (!burst)
        {
            burst = true;
            for (int i = 0; i < Burst; i++) Throw();
        }
        owed += Rate * (MathF.Min(time, Time) - MathF.Max(before, 0));
        for (; owed >= 1; owed--) Throw();
        if (Loop && time >= Time) (time, burst) = (0, false);
    }

    void Throw()
    {
        if (Count == particles.Length) return;
        float angle = Between(Angle) * MathF.PI / 180;
        var place = new Vector2(chance.NextSingle() - .5f, chance.NextSingle() - .5f) * Area;
        if (Ring > 0)
        {
            float around = chance.NextSingle() * 2 * MathF.PI;
            place += new Vector2(MathF.Cos(around), MathF.Sin(around)) * Ring;
            angle += around;
        }
        var speed = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * Between(Speed);
        if (World)
        {
            speed = Node.ToWorld(place + speed) - Node.ToWorld(place);
            place = Node.ToWorld(place);
        }
        particles[Count++] = new()
        {
            Place = place, Speed = speed, Life = Between(Life), Size = Between(Size), Turn = Between(Turn), Spin = Between(Spin),
            Phase = chance.NextSingle(),
            Look = chance.Next(Math.Max(1, Sprites.Length)), Tint = Tints.Length > 0 ? Tints[chance.Next(Tints.Length)] : Color.White,
        };
    }

    float Between(Vector2 range) => range.X + (range.Y - range.X) * chance.NextSingle();

    public override void Draw(Brush brush)
    {
        if (Count == 0 || Sprites.Length == 0 || !Matrix3x2.Invert(Node.Matrix, out var toLocal)) return;
        for (int i = 0; i < Count; i++)
        {
            ref var p = ref particles[i];
            if (Sprites[p.Look] is not { Texture.Alive: true } s) continue;
            float age = p.Age / p.Life, size = p.Size * At(Sizes, age), alpha = At(Fade, age);
            if (size <= 0 || alpha <= 0) continue;
            var (place, speed) = World ? (Vector2.Transform(p.Place, toLocal), Vector2.TransformNormal(p.Speed, toLocal)) : (p.Place, p.Speed);
            float turn = Along ? MathF.Atan2(speed.Y, speed.X) : p.Turn * MathF.PI / 180;
            float wide = size + (Stretch > 0 ? speed.Length() * Stretch : 0), high = size * s.Height / s.Width;
            if (Tumble != 0) wide *= MathF.Abs(MathF.Cos((p.Phase + p.Age * Tumble) * 2 * MathF.PI));
            var (sin, cos) = MathF.SinCos(turn);
            Vector2 right = new Vector2(cos, sin) * wide / 2, up = new Vector2(-sin, cos) * high / 2;
            var color = Color * p.Tint;
            if (Colors.Length > 0) color *= At(Colors, age);
            if (alpha < 1) color = color.Alpha(color.A / 255f * alpha);
            brush.Quad(s.Texture, place - right - up, place - right + up, place + right + up, place + right - up,
                s.X, s.Y, s.X + s.Width, s.Y + s.Height, color, color);
        }
    }

    static float At(float[] values, float part)
    {
        if (values.Length < 2) return values.Length == 0 ? 1 : values[0];
        float at = Math.Clamp(part, 0, 1) * (values.Length - 1);
        int i = Math.Min((int)at, values.Length - 2);
        return values[i] + (values[i + 1] - values[i]) * (at - i);
    }

    static Color At(Color[] values, float part)
    {
        if (values.Length < 2) return values[0];
        float at = Math.Clamp(part, 0, 1) * (values.Length - 1);
        int i = Math.Min((int)at, values.Length - 2);
        return Color.Lerp(values[i], values[i + 1], at - i);
    }
}
