using System.Numerics;

namespace Yunfan.Game;

/// <summary>Fireworks over the page. The layout says how much better a good carnival's are.</summary>
public sealed class CarnivalUI_Fireworks : Component
{
    const int Above = 25;

    /// <summary>The resources of the effects.</summary>
    public int[] resIdArr = [];

    /// <summary>The places where they go off, and their lean in degrees.</summary>
    public Vector2[] initPos = [];
    public float[] initRotZ = [];

    /// <summary>For each place: the least and the most by which chance moves and turns them.</summary>
    public Vector2[] skewX = [], skewY = [], skewRotZ = [];

    /// <summary>By grade: how many seconds they go on, the seconds between two of them, and how much those vary.</summary>
    public Vector3[] param = [];

    /// <summary>By grade: the weights of the first three effects.</summary>
    public Vector3[] fireworksOdds = [];

    int type = -1;
    float localTime, gapTime;
    Action action;

    static RandomHelper Chance => LCModel.Instance.pRandomHelper;

    public float TimeOf(int grade) => param[grade].X;

    public void Play(int grade, Action whenOver) => (type, action, localTime, gapTime) = (grade, whenOver, 0, 0);

    /// <summary>Lets any one of them go off at this place.</summary>
    public void Burst(Vector3 place, float scale) => Burst(resIdArr[Chance.RangeInt(0, resIdArr.Length)], place, scale, turn: 0);

    protected override void OnFrame()
    {
        if (type < 0) return;
        localTime += Clock.Delta;
        gapTime += Clock.Delta;
        var (time, gap, spread) = (param[type].X, param[type].Y, param[type].Z);
        if (localTime >= time)
        {
            type = -1;
            action?.Invoke();
        }
        else if (gapTime >= gap + Chance.RangeFloat(-spread, spread))
        {
            gapTime = 0;
            Launch(fireworksOdds[type]);
        }
    }

    static float Between(Vector2 range) => Chance.RangeFloat(range.X, range.Y);

    void Launch(Vector3 odds)
    {
        int point = Chance.RangeInt(0, initPos.Length);
        float lot = Chance.RangeFloat(0, odds.X + odds.Y + odds.Z);
        int effect = lot <= odds.X ? 0 : lot <= odds.X + odds.Y ? 1 : 2;
        var place = initPos[point] + new Vector2(Between(skewX[point]), Between(skewY[point]));
        Burst(resIdArr[effect], new(place, 0), scale: 1, initRotZ[point] + Between(skewRotZ[point]));
    }

    void Burst(int effect, Vector3 place, float scale, float turn)
    {
        int order = Node.GetInParents<Canvas>()?.SortingOrder ?? 0;
        var context = ZOEffectContext.Get()
            .SetDataByResID(effect, Node, initEffectScale: scale, initEulerAngle: new(0, 0, turn), sortingOrder: order + Above);
        // An effect stands on the node that it belongs to; only an offset moves it.
        context.SetPosOffset(new Vector3(Node.ToWorld(place.AsVector2()), Node.Position.Z) - Node.Position);
        ZOEffectMgr.Instance.CreateEffect(context);
        context.Release();
    }
}
