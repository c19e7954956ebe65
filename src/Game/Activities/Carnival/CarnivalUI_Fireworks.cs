using System.Numerics;

namespace Yunfan.Game;

/// <summary>Fireworks over the page: the better the carnival, the longer they last, the thicker they come and the more of them are golden.</summary>
public sealed class CarnivalUI_Fireworks : Component
{
    const int Above = 25;

    /// <summary>Golden, pink and blue.</summary>
    static readonly int[] resIdArr = [262001, 262002, 262003];

    /// <summary>Where they go off, and how they lean. Each misses these by chance, by at most the skew.</summary>
    static readonly Vector2[] initPos = [new(-210, 150), new(0, 340), new(210, 150)];
    static readonly float[] initRotZ = [15, 0, -15];
    const float skewX = 110, skewY = 200, skewRotZ = 10;

    /// <summary>By grade: how long they go on, the seconds between two of them, and how much those vary.</summary>
    static readonly (float Time, float Gap, float Spread)[] param = [(4, .7f, .2f), (5, .45f, .12f), (6, .3f, .08f), (7, .18f, .05f)];

    /// <summary>By grade: the weights of the three effects.</summary>
    static readonly Vector3[] fireworksOdds = [new(2, 6, 2), new(3, 5, 2), new(5, 4, 1), new(7, 2, 1)];

    int type = -1;
    float localTime, gapTime;
    Action action;

    static RandomHelper Chance => LCModel.Instance.pRandomHelper;

    public float TimeOf(int grade) => param[grade].Time;

    public void Play(int grade, Action whenOver) => (type, action, localTime, gapTime) = (grade, whenOver, 0, 0);

    /// <summary>Lets any one of them go off at this place.</summary>
    public void Burst(Vector3 place, float scale) => Burst(resIdArr[Chance.RangeInt(0, resIdArr.Length)], place, scale, turn: 0);

    protected override void OnFrame()
    {
        if (type < 0) return;
        localTime += Clock.Delta;
        gapTime += Clock.Delta;
        if (localTime >= param[type].Time)
        {
            type = -1;
            action?.Invoke();
        }
        else if (gapTime >= param[type].Gap + Skew(param[type].Spread))
        {
            gapTime = 0;
            Launch(fireworksOdds[type]);
        }
    }

    static float Skew(float most) => Chance.RangeFloat(-most, most);

    void Launch(Vector3 odds)
    {
        int point = Chance.RangeInt(0, initPos.Length);
        float lot = Chance.RangeFloat(0, odds.X + odds.Y + odds.Z);
        int effect = lot <= odds.X ? 0 : lot <= odds.X + odds.Y ? 1 : 2;
        var place = initPos[point] + new Vector2(Skew(skewX), Skew(skewY));
        Burst(resIdArr[effect], new(place, 0), scale: 1, initRotZ[point] + Skew(skewRotZ));
    }

    void Burst(int effect, Vector3 place, float scale, float turn)
    {
        int order = Node.GetInParents<Canvas>()?.SortingOrder ?? 0;
        var context = ZOEffectContext.Get()
            .SetDataByResID(effect, Node, initPos: place, initEffectScale: scale, initEulerAngle: new(0, 0, turn), sortingOrder: order + Above);
        ZOEffectMgr.Instance.CreateEffect(context);
        context.Release();
    }
}
