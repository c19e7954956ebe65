using System.Numerics;

namespace Yunfan.Game;

/// <summary>Fireworks over the page, for a time and as thick as the grade of the carnival deserves.</summary>
public sealed class CarnivalUI_Fireworks : Component
{
    const int Above = 25;
    static readonly int[] resIdArr = [262001, 262002, 262003];

    /// <summary>By grade: how long they go on, and the seconds between two of them.</summary>
    static readonly (float Time, float Gap)[] param = [(4, .6f), (5, .4f), (6, .25f), (7, .15f)];

    int type = -1;
    float localTime, gapTime;
    Action action;

    public float TimeOf(int grade) => param[grade].Time;

    public void Play(int grade, Action whenOver) => (type, action, localTime, gapTime) = (grade, whenOver, 0, 0);

    protected override void OnFrame()
    {
        if (type < 0) return;
        if ((localTime += Clock.Delta) >= param[type].Time)
        {
            type = -1;
            action?.Invoke();
        }
        else if ((gapTime += Clock.Delta) >= param[type].Gap)
        {
            gapTime = 0;
            Burst();
        }
    }

    void Burst()
    {
        var random = LCModel.Instance.pRandomHelper;
        Burst(new(random.RangeFloat(-.45f, .45f) * Box.Width, random.RangeFloat(-.3f, .45f) * Box.Height, 0), 1);
    }

    /// <summary>Lets one go off, whichever comes to hand.</summary>
    public void Burst(Vector3 place, float scale)
    {
        var random = LCModel.Instance.pRandomHelper;
        int order = Node.GetInParents<Canvas>()?.SortingOrder ?? 0;
        var context = ZOEffectContext.Get().SetDataByResID(resIdArr[random.RangeInt(0, resIdArr.Length)], Node, initPos: place,
            initEffectScale: scale, sortingOrder: order + Above);
        ZOEffectMgr.Instance.CreateEffect(context);
        context.Release();
    }
}
